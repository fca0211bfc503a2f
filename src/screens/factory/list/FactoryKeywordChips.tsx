import { ScrollView } from 'react-native';
import { Chip } from '../../../components/form/Chip';
import * as Theme from '../../../components/theme/Theme';

interface Props {
  keyword: string;
  keywords: readonly string[];
  onKeywordPress: (keyword: string) => void;
}

/** What many look for in factories. A second press on the chosen one gives it up. */
export const FactoryKeywordChips = ({ keyword, keywords, onKeywordPress }: Props) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    keyboardShouldPersistTaps="handled"
    style={styles.strip}
    contentContainerStyle={styles.chips}
  >
    {keywords.map((name) => (
      <Chip
        key={name}
        name={name}
        isChosen={name === keyword}
        onPress={() => onKeywordPress(name === keyword ? '' : name)}
      />
    ))}
  </ScrollView>
);

const styles = Theme.createStyle({
  strip: { height: 38, marginBottom: 8, backgroundColor: Theme.color_background },
  chips: { minWidth: '100%', alignItems: 'center', gap: 8, paddingHorizontal: 16 },
});
