import { Text, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import * as Theme from '../theme/Theme';
import { PressArea } from './PressArea';

interface Props {
  name: string;
  /** For chips that can be selected; others, such as former searches, only open something. */
  isChosen?: boolean;
  onPress: () => unknown;
  style?: StyleProp<ViewStyle>;
  nameStyle?: StyleProp<TextStyle>;
}

/** A round chip for rows that wrap or scroll, with a distance of 8. */
export const Chip = ({ name, isChosen, onPress, style, nameStyle }: Props) => (
  <PressArea
    aria-pressed={isChosen}
    hitSlop={4}
    onPress={onPress}
    style={[styles.chip, isChosen && styles.chosen, style]}
  >
    <Text numberOfLines={1} style={[styles.name, isChosen && styles.chosenName, nameStyle]}>
      {name}
    </Text>
  </PressArea>
);

const styles = Theme.createStyle({
  chip: {
    height: 30,
    maxWidth: '100%',
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderRadius: 15,
    backgroundColor: Theme.companions.chip_fill,
  },
  chosen: { backgroundColor: Theme.companions.selected_fill },
  name: { ...Theme.commonStyles.desc_text, color: Theme.color_base },
  chosenName: { fontWeight: Theme.text_weight_medium, color: Theme.color_theme },
});
