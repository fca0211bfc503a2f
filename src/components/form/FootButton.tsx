import { Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { PressArea } from './PressArea';
import * as Theme from '../theme/Theme';

interface Props {
  text: string;
  onPress: () => unknown;
  /** Grey, and a press does nothing. */
  disabled?: boolean;
  /** Grey because something is missing; a press still works and says what. */
  isGrey?: boolean;
  /** Disabled, it is pale instead of grey: the button of a form that isn't complete. */
  isPale?: boolean;
  /** The quieter one of two side by side. */
  isSide?: boolean;
  /** A `SheetFrame` keeps clear of the phone's own bar by itself. */
  isInFrame?: boolean;
  /** Of the ground around the pill. */
  style?: StyleProp<ViewStyle>;
}

/** What a screen or a sheet ends with: one pill across its foot. It stays while somebody types. */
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
