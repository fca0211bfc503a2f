import { useRef, useState } from 'react';
import { afterInteractions } from '@/components/base/afterInteractions';
import type { ScreenProps } from '@/components/base/SafeStateScreen';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { SearchEntryPage } from '@/parts/search/SearchEntryPage';
import { saveKeyword } from '@/parts/search/searchHistory';
import { SearchHistoryPanel } from '@/parts/search/SearchHistoryPanel';
import { getSearchSuggest, type Suggestion } from '@/utils/search/getSearchSuggest';
import { currentSite } from '@/utils/market/currentSite';
import { placeholderOf, type SearchKind } from './entry/searchKinds';
import { SearchTypeSelector } from './entry/SearchTypeSelector';
import { showResults } from './entry/showResults';

/** The search field, with suggestions and earlier searches. */
export default function SearchEntryScreen({ route, navigation }: ScreenProps<'ROUTES_SEARCH_ENTRY'>) {
  const { params = {} } = route ?? {};
  const { historyStateKey: history = STATEKEYS.SEARCH_HISTORY, toRouteName } = params;
  const [type, setType] = useState<SearchKind>(params.type ?? 'goods');
  /** Below the text that the page was opened with stand the earlier searches, until it changes. */
  const untouched = useRef(params.keyword);

  const suggest = async (keyword: string): Promise<readonly Suggestion[]> => {
    const isUntouched = keyword === untouched.current;
    untouched.current = undefined;
    if (isUntouched || type === 'factory') return [];
    return getSearchSuggest({ site_id: currentSite(), type, keyword, pageSize: 10, from: 'app' });
  };
  const search = async (keyword: string): Promise<void> => {
    await showResults({ type, keyword }, toRouteName);
    await afterInteractions();
    saveKeyword(history, keyword);
  };

  return (
    <SearchEntryPage
      navigation={navigation}
      placeholder={params.keywordPlaceholder ?? placeholderOf(type)}
      start={params}
      kind={type}
      suggest={suggest}
      onSearch={search}
      band={{ showStuButton: type !== 'factory' }}
      tabs={!params.hideTabSelector && <SearchTypeSelector chosen={type} onChange={setType} />}
    >
      {(below) => (
        <SearchHistoryPanel
          kind={type}
          history={history}
          hideHotSearch={params.hideHotSearch}
          isHidden={below.isHidden}
          onSearch={below.search}
        />
      )}
    </SearchEntryPage>
  );
}
