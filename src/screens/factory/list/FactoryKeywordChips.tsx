import { View } from 'react-native';
import { KeywordChipBar } from '@/components/form/KeywordChipBar';
import * as Theme from '@/components/theme/Theme';

interface Props {
  keyword: string;
  /** Undefined while loading: their space stays reserved. */
  keywords?: readonly string[];
  onKeywordPress: (keyword: string) => void;
}

/** Popular search words for factories. A second press on the selected one deselects it. */
export const FactoryKeywordChips = ({ keyword, keywords, onKeywordPress }: Props) =>
  keywords ? (
    <KeywordChipBar
      keywords={keywords.map((name) => ({ id: name, name }))}
      selectedId={keyword}
      onKeywordPress={(pressed) => onKeywordPress(pressed?.name ?? '')}
      style={styles.row}
    />
  ) : (
    <View style={[styles.row, styles.waiting]} />
  );

const styles = Theme.createStyle({
  row: { marginBottom: 8 },
  waiting: { height: 38, backgroundColor: Theme.color_background },
});
