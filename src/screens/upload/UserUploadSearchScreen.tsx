import type { ScreenProps } from '@/components/base/SafeStateScreen';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { Alert } from '@/components/overlay/Alert';
import { Toast } from '@/components/overlay/Toast';
import { Navigator } from '@/framework/navigation/Navigator';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { useStored } from '@/framework/store/useStored';
import { KeywordTags } from '@/parts/search/KeywordTags';
import { SearchEntryPage } from '@/parts/search/SearchEntryPage';
import { saveKeyword } from '@/parts/search/searchHistory';
import { currentSite } from '@/utils/market/currentSite';
import { getSearchSuggest, type Suggestion } from '@/utils/search/getSearchSuggest';

const suggest = (keyword: string): Promise<Suggestion[]> =>
  getSearchSuggest({ site_id: currentSite(), keyword, from: 'app' });

const clearHistory = (): void =>
  Alert.alert({
    message: '确认删除全部历史记录?',
    cancelText: '取消',
    confirmText: '确定',
    onConfirm: () => Store.update(STATEKEYS.USER_UPLOADS_SEARCH_HISTORY, []),
  });

/** The search field for uploads, by the goods' item number. */
export default function UserUploadSearchScreen({ route, navigation }: ScreenProps<'ROUTES_USER_UPLOAD_SEARCH'>) {
  const { zdid, start, end } = route?.params ?? {};
  const history = useStored(STATEKEYS.USER_UPLOADS_SEARCH_HISTORY) ?? [];
  return (
    <SearchEntryPage
      navigation={navigation}
      placeholder="请输入货号"
      suggest={suggest}
      onSearch={(keyword) => {
        saveKeyword(STATEKEYS.USER_UPLOADS_SEARCH_HISTORY, keyword, true);
        Navigator.to('ROUTES_USER_UPLOAD_RESULT', { keyword, zdid, start, end });
      }}
      onNothing={() => Toast.info('请输入关键字')}
    >
      {({ search, isHidden }) =>
        !isHidden &&
        history.length > 0 && (
          <KeywordTags
            title="历史搜索"
            keywords={history}
            onPress={search}
            tool={{ label: '清空历史搜索', glyph: GLYPHS.bin, onPress: clearHistory }}
          />
        )
      }
    </SearchEntryPage>
  );
}
