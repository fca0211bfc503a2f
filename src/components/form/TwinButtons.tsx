import { Text, View, type StyleProp, type ViewStyle } from 'react-native';
import * as Theme from '../theme/Theme';
import { PressArea } from './PressArea';

export interface TwinAction {
  name: string;
  onPress: () => void;
  /** Grey, and ignores presses. */
  disabled?: boolean;
  /** It can be pressed, but is less prominent. */
  isFaded?: boolean;
}

interface Props {
  left: TwinAction;
  /** Red. */
  right: TwinAction;
  /** "ink" for a tool, "wine" for buying at once. */
  leftColor: 'ink' | 'wine';
  /** The buttons are higher in sheets than in bars. */
  size?: 'bar' | 'sheet';
  style?: StyleProp<ViewStyle>;
}

/** Allows a line break only after the first two characters, which are a word: "加入进货车". */
const wordsOf = (name: string): string[] =>
  Theme.isEnlarged && name.length > 2 ? [name.slice(0, 2), name.slice(2)] : [name];

/** Two buttons joined into one pill. */
export const TwinButtons = ({ left, right, leftColor, size = 'bar', style }: Props) => (
  <View style={[styles.pair, style]}>
    {[left, right].map(({ name, onPress, disabled, isFaded }, index) => (
      <PressArea
        key={index}
        disabled={disabled}
        aria-disabled={disabled}
        pressedOpacity={Theme.press.pill}
        onPress={onPress}
        style={[styles.area, size === 'sheet' && styles.highArea]}
      >
        <View
          style={[
            styles.pill,
            index === 0 ? [styles.left, styles[leftColor]] : styles.right,
            disabled && styles.disabled,
          ]}
        >
          {wordsOf(name).map((word) => (
            <Text
              key={word}
              numberOfLines={Theme.nameLines}
              style={[styles.name, size === 'sheet' && styles.largeName, (isFaded || disabled) && styles.fadedName]}
            >
              {word}
            </Text>
          ))}
        </View>
      </PressArea>
    ))}
  </View>
);

const styles = Theme.createStyle({
  pair: { flexDirection: 'row' },
  area: { flex: 1, height: 48, paddingVertical: 4 },
  highArea: { paddingVertical: 2 },
  pill: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    justifyContent: 'center',
    paddingHorizontal: Theme.isEnlarged ? 6 : 0,
  },
  left: { borderTopLeftRadius: 22, borderBottomLeftRadius: 22 },
  ink: { backgroundColor: Theme.color_base_ },
  wine: { backgroundColor: Theme.companions.wine },
  right: { borderTopRightRadius: 22, borderBottomRightRadius: 22, backgroundColor: Theme.color_theme },
  disabled: { backgroundColor: Theme.companions.disabled },
  name: {
    ...Theme.barNameSize(14, 20),
    textAlign: 'center',
    fontWeight: Theme.text_weight_medium,
    color: Theme.color_background,
  },
  largeName: Theme.barNameSize(16, 22),
  fadedName: { opacity: 0.8 },
});
