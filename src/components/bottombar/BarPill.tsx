import { Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { PressArea } from '../form/PressArea';
import * as Theme from '../theme/Theme';

interface Props {
  name: string;
  onPress: () => unknown;
  /** "main" is red, for the next step; "tool" is dark; "side" has an outline only. */
  kind?: 'main' | 'tool' | 'side';
  /** There is no other pill beside it, so its text can be larger. */
  isLone?: boolean;
  /** Grey, and ignores presses. */
  disabled?: boolean;
  /** The style of the pressable area, which is as high as the bar. */
  style?: StyleProp<ViewStyle>;
}

/** A button in a bar at the bottom of a page. */
export const BarPill = ({ name, onPress, kind = 'main', isLone, disabled, style }: Props) => (
  <PressArea
    disabled={disabled}
    aria-disabled={disabled}
    pressedOpacity={Theme.press.pill}
    pressedScale={Theme.press.pillScale}
    onPress={onPress}
    style={[styles.area, style]}
  >
    <View style={[styles.pill, styles[kind], isLone && styles.lone, disabled && styles.disabled]}>
      <Text
        numberOfLines={1}
        style={[
          styles.name,
          kind === 'main' && styles.mainName,
          kind === 'side' && !disabled && styles.sideName,
          isLone && styles.loneName,
        ]}
      >
        {name}
      </Text>
    </View>
  </PressArea>
);

/** Three pills and "全选" fit side by side on the narrowest phones. */
const isNarrow = Theme.SCREEN_WIDTH < 360;

const styles = Theme.createStyle({
  area: { flexShrink: 1, alignSelf: 'stretch', justifyContent: 'center', paddingHorizontal: 4 },
  pill: {
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: isNarrow ? 8 : 12,
    borderRadius: 20,
  },
  main: {
    minWidth: Theme.halfIfEnlarged(66),
    paddingHorizontal: isNarrow ? 8 : 16,
    backgroundColor: Theme.color_theme,
  },
  tool: { backgroundColor: Theme.color_base_ },
  side: { height: 34, borderWidth: 1, borderColor: Theme.alpha(Theme.color_default_font, 0.45) },
  lone: { height: 44, borderRadius: 22 },
  disabled: { borderWidth: 0, backgroundColor: Theme.companions.disabled },
  name: {
    fontSize: isNarrow ? 12 : 13,
    lineHeight: 18,
    fontWeight: Theme.text_weight_medium,
    color: Theme.color_background,
  },
  mainName: { fontSize: isNarrow ? 13 : 14, lineHeight: 20 },
  sideName: { color: Theme.color_base_ },
  loneName: { fontSize: 15, lineHeight: 22 },
});
