import { Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { PressArea } from './PressArea';
import * as Theme from '../theme/Theme';

interface Props {
  text: string;
  onPress: () => unknown;
  /** Grey, and ignores presses. */
  disabled?: boolean;
  /** Grey because something is missing; a press still works and shows what. */
  isGrey?: boolean;
  /** When disabled, pale instead of grey, for forms that aren't complete. */
  isPale?: boolean;
  /** The less prominent one of two buttons side by side. */
  isSide?: boolean;
  /** Inside a `SheetFrame`, which leaves room for the phone's own bar itself. */
  isInFrame?: boolean;
  /** The style of the area around the button. */
  style?: StyleProp<ViewStyle>;
}

/** The main button at the bottom of a screen or a sheet. It stays visible while the keyboard is open. */
export const FootButton = ({ text, onPress, disabled, isGrey = disabled, isPale, isSide, isInFrame, style }: Props) => (
  <View style={[styles.foot, isInFrame && styles.inFrame, style]}>
    <PressArea
      disabled={disabled}
      aria-disabled={disabled}
      pressedOpacity={Theme.press.pill}
      pressedScale={Theme.press.pillScale}
      onPress={onPress}
      style={[styles.pill, isSide && styles.side, isGrey && styles.grey, disabled && isPale && styles.pale]}
    >
      <Text numberOfLines={Theme.nameLines} style={[styles.name, isSide && styles.sideName]}>
        {text}
      </Text>
    </PressArea>
  </View>
);

const styles = Theme.createStyle({
  foot: {
    paddingTop: 6,
    paddingHorizontal: 16,
    paddingBottom: 6 + Theme.IPHONE_X_LANDSCOPE,
    backgroundColor: Theme.color_background,
  },
  inFrame: { paddingBottom: 6 },
  pill: {
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderRadius: 22,
    backgroundColor: Theme.color_theme,
  },
  side: { backgroundColor: Theme.companions.chip_fill },
  grey: { backgroundColor: Theme.companions.disabled },
  pale: { backgroundColor: Theme.alpha(Theme.color_theme, 0.4) },
  name: {
    ...Theme.barNameSize(16, 22),
    textAlign: 'center',
    fontWeight: Theme.text_weight_medium,
    color: Theme.color_background,
  },
  sideName: { color: Theme.color_base_ },
});
