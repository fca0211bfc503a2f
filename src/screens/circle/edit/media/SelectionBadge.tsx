import { Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';

interface Props {
  /** Empty when it isn't chosen. */
  orderKey: string;
  /** Only one can be selected: shows a tick instead of a number. */
  onlySelected?: boolean;
  /** The selection is full. */
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Shows whether a picture or video is part of the post, and at which position. */
export const SelectionBadge = ({ orderKey, onlySelected, disabled, style }: Props) => (
  <View style={[styles.badge, disabled ? styles.disabled : Boolean(orderKey) && styles.chosen, style]}>
    {orderKey && !onlySelected ? (
      <Text style={styles.number}>{orderKey}</Text>
    ) : (
      !disabled && <ZIcon type={GLYPHS.tick} size={11} color={Theme.color_background} />
    )}
  </View>
);

const styles = Theme.createStyle({
  badge: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 10,
    borderColor: Theme.color_background,
    backgroundColor: 'rgba(200, 200, 200, 0.3)',
  },
  disabled: { backgroundColor: 'rgba(50, 50, 50, 0.8)' },
  chosen: { borderWidth: 0, backgroundColor: Theme.color_theme },
  number: { fontSize: 13, lineHeight: 18, fontWeight: '700', color: Theme.color_background },
});
