/*
 * A round button with an icon, placed absolutely in its parent. The caller's `style` comes last,
 * so it can set the missing vertical place and replace the default distance from the right.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { PressArea } from '../../../../components/form/PressArea';
import { ZIcon } from '../../../../components/icon/ZIcon';
import * as Theme from '../../../../components/theme/Theme';

interface Props {
  /**
   * The button shows no words, so this is its name for screen readers.
   */
  label: string;
  icon: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Lies on a picture or a video. */
export const RoundButton = ({ label, icon, onPress, style }: Props) => (
  <PressArea aria-label={label} hitSlop={6} onPress={onPress} style={[styles.circle, style]}>
    <ZIcon type={icon} size={18} color={Theme.color_background} />
  </PressArea>
);

/**
 * With the `hitSlop` of 6 on each side, the 32 wide circle can be pressed over 44.
 */
const styles = Theme.createStyle({
  circle: {
    position: 'absolute',
    right: 16,
    width: 32,
    height: 32,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Theme.mask_color,
  },
});
