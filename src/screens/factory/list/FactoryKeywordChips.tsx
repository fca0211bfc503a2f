import { KeywordChipBar } from '../../../components/form/KeywordChipBar';

interface Props {
  keyword: string;
  keywords: readonly string[];
  onKeywordPress: (keyword: string) => void;
}

/** What many look for in factories. A second press on the chosen one gives it up. */
export const FactoryKeywordChips = ({ keyword, keywords, onKeywordPress }: Props) => (
  <KeywordChipBar
    keywords={keywords.map((name) => ({ id: name, name }))}
    selectedId={keyword}
    onKeywordPress={(pressed) => onKeywordPress(pressed?.name ?? '')}
    style={{ marginBottom: 8 }}
  />
);
