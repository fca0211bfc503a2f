import type { ScreenProps } from '@/components/base/SafeStateScreen';
import { Navigator } from '@/framework/navigation/Navigator';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { SearchEntryPage } from '@/parts/search/SearchEntryPage';
import { saveKeyword } from '@/parts/search/searchHistory';
import { SearchHistoryPanel } from '@/parts/search/SearchHistoryPanel';
import { currentSite } from '@/utils/market/currentSite';
import { getSearchSuggest } from '@/utils/search/getSearchSuggest';

/** The search field for posts: the user's own, or everybody's. */
export default function NewsSearchNewsScreen({ route, navigation }: ScreenProps<'ROUTES_NEWS_SEARCH_NEWS'>) {
  const type = route?.params?.type;
  const isOwn = type === 'my';
  return (
    <SearchEntryPage
      navigation={navigation}
      placeholder="搜货号或商品名"
      suggest={(keyword) => getSearchSuggest({ site_id: currentSite(), type, keyword, from: 'app' })}
      onSearch={(keyword) => {
        if (!isOwn) saveKeyword(STATEKEYS.NEWS_SEARCH_NEWS_HISTORY, keyword);
        Navigator.to('ROUTES_NEWS_SEARCH_NEWS_RESULT', { keyword, type });
      }}
    >
      {({ search, isHidden }) =>
        !isOwn && (
          <SearchHistoryPanel
            kind="goods"
            history={STATEKEYS.NEWS_SEARCH_NEWS_HISTORY}
            isHidden={isHidden}
            onSearch={search}
          />
        )
      }
    </SearchEntryPage>
  );
}
