import type { ScreenProps } from '@/components/base/SafeStateScreen';
import { ApiClient } from '@/framework/api/ApiClient';
import { Navigator } from '@/framework/navigation/Navigator';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { SearchEntryPage } from '@/parts/search/SearchEntryPage';
import { saveKeyword } from '@/parts/search/searchHistory';
import { SearchHistoryPanel } from '@/parts/search/SearchHistoryPanel';
import type { Suggestion } from '@/utils/search/getSearchSuggest';
import { dark } from './search/dark';

const suggest = async (keyword: string): Promise<Suggestion[]> => {
  try {
    return (await ApiClient.video.getSearchSuggest({ keyword })).data;
  } catch (error) {
    console.log('视频搜索建议未读取', error);
    return [];
  }
};

const search = (keyword: string): void => {
  saveKeyword(STATEKEYS.VIDEO_SEARCH_HISTORY, keyword, true);
  Navigator.to('ROUTES_VIDEO_SEARCH_RESULT', { keyword });
};

/** The search field of the video feed, with suggestions and earlier searches. */
export default function VideoSearchEntryScreen({ route, navigation }: ScreenProps<'ROUTES_VIDEO_SEARCH_ENTRY'>) {
  return (
    <SearchEntryPage
      isDark
      navigation={navigation}
      placeholder="宝贝关键字或货号"
      suggest={suggest}
      onSearch={search}
      screen={{ barStyle: 'light-content', style: dark.page }}
      band={{ showSearchIcon: false, textInputStyle: dark.field, style: dark.entryBand }}
    >
      {(below) => (
        <SearchHistoryPanel
          isDark
          kind={route?.params?.type ?? 'goods'}
          history={STATEKEYS.VIDEO_SEARCH_HISTORY}
          isHidden={below.isHidden}
          onSearch={below.search}
        />
      )}
    </SearchEntryPage>
  );
}
