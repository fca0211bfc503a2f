import { ScrollView, type StyleProp, type ViewStyle } from 'react-native';
import * as Theme from '../theme/Theme';
import { Chip } from './Chip';

interface Keyword<Id> {
  id: Id;
  name: string;
}

interface Props<Id> {
  keywords: readonly Keyword<Id>[];
  selectedId?: Id;
  /** Nothing when the chosen one is pressed again. */
  onKeywordPress: (keyword?: Keyword<Id>) => unknown;
  style?: StyleProp<ViewStyle>;
  /** Before the first and behind the last chip. */
  sideSpace?: number;
  /** On the coloured band of a hub. */
  isOnRed?: boolean;
}

/** A scrolling row of chips of which at most one is chosen. */
export const KeywordChipBar = <Id extends number | string>(props: Props<Id>) => {
  const { keywords, selectedId, onKeywordPress, style, sideSpace = 16, isOnRed } = props;
  if (keywords.length === 0) return null;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={[styles.strip, style]}
      contentContainerStyle={[styles.chips, { paddingHorizontal: sideSpace }]}
    >
      {keywords.map((keyword) => {
        const isChosen = keyword.id === selectedId;
        return (
          <Chip
            key={keyword.id}
            name={keyword.name}
            isChosen={isChosen}
            onPress={() => onKeywordPress(isChosen ? undefined : keyword)}
            style={isOnRed && !isChosen && styles.red}
            nameStyle={isOnRed && !isChosen && styles.white}
          />
        );
      })}
    </ScrollView>
  );
};

const styles = Theme.createStyle({
  strip: { flexGrow: 0, height: 38, backgroundColor: Theme.color_background },
  red: { backgroundColor: Theme.color_theme },
  white: { color: Theme.color_background },
  chips: { minWidth: '100%', alignItems: 'center', gap: 8 },
});
