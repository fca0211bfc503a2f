import { SafeStateScreen, type ScreenProps } from '../../components/base/SafeStateScreen';
import { GLYPHS } from '../../components/icon/GLYPHS';
import { Alert } from '../../components/overlay/Alert';
import { Toast } from '../../components/overlay/Toast';
import { Screen } from '../../components/page/Screen';
import { HeaderSearchBand } from '../../components/search/HeaderSearchBand';
import * as Theme from '../../components/theme/Theme';
import { Navigator } from '../../framework/navigation/Navigator';
import { Store } from '../../framework/store/Store';
import { STATEKEYS } from '../../framework/store/stateKeys';
import { KeywordTags } from '../../parts/search/KeywordTags';
import { noteKeyword } from '../../parts/search/searchHistory';
import { SearchSuggestList } from '../../parts/search/SearchSuggestList';
import { Suggestions } from '../../parts/search/Suggestions';
import { getSearchSuggest, type Suggestion } from '../../utils/search/getSearchSuggest';

interface State {
  keyword: string;
  suggestList: readonly Suggestion[];
  history: readonly string[];
}

const suggest = (keyword: string): Promise<Suggestion[]> =>
  getSearchSuggest({ site_id: Store.get(STATEKEYS.SITE_CURRENT_SITE)?.zdid ?? 0, keyword, from: 'app' });

/** Here one looks for an upload by the goods' item number. */
export default class UserUploadSearchScreen extends SafeStateScreen<ScreenProps<'ROUTES_USER_UPLOAD_SEARCH'>, State> {
  override state: State = {
    keyword: '',
    suggestList: [],
    history: Store.get(STATEKEYS.USER_UPLOADS_SEARCH_HISTORY) ?? [],
  };

  private suggestions = new Suggestions(suggest, (suggestList) => this.setStateSafely({ suggestList }));

  override componentWillUnmount(): void {
    this.setUnmount();
    this.suggestions.stop();
  }

  private type = (keyword: string): void => {
    this.setStateSafely({ keyword });
    void this.suggestions.ask(keyword);
  };

  private search = async (keyword: string): Promise<void> => {
    if (keyword !== this.state.keyword) this.setStateSafely({ keyword });
    noteKeyword(STATEKEYS.USER_UPLOADS_SEARCH_HISTORY, keyword, true);
    this.setStateSafely({ history: Store.get(STATEKEYS.USER_UPLOADS_SEARCH_HISTORY) ?? [] });
    const { zdid, start, end } = this.navigationParams;
    // Whoever types fast is done before the screen has slid in.
    await Navigator.checkTransition();
    Navigator.to('ROUTES_USER_UPLOAD_RESULT', { keyword, zdid, start, end });
  };

  private submit = (): void => {
    const keyword = this.state.keyword.trim();
    if (keyword) void this.search(keyword);
    else Toast.info('请输入关键字');
  };

  private clearHistory = (): void =>
    Alert.alert({
      message: '确认删除全部历史记录?',
      cancelText: '取消',
      confirmText: '确定',
      onConfirm: () => {
        Store.update(STATEKEYS.USER_UPLOADS_SEARCH_HISTORY, []);
        this.setStateSafely({ history: [] });
      },
    });

  override render() {
    const { keyword, suggestList, history } = this.state;
    return (
      <Screen style={styles.page}>
        <HeaderSearchBand
          type="tab"
          backButton="right"
          textInputProps={{
            autoFocus: true,
            value: keyword,
            placeholder: '请输入货号',
            onChangeText: this.type,
            onSubmitEditing: this.submit,
          }}
          showClearButton={keyword !== ''}
          clearCallback={() => this.type('')}
          style={styles.head}
        />
        <SearchSuggestList suggestList={suggestList} onKeySelect={this.type} onKeySearch={this.search} />
        {suggestList.length === 0 && history.length > 0 && (
          <KeywordTags
            title="历史搜索"
            keywords={history}
            onPress={this.search}
            tool={{ label: '清空历史搜索', glyph: GLYPHS.bin, onPress: this.clearHistory }}
          />
        )}
      </Screen>
    );
  }
}

const styles = Theme.createStyle({
  page: { backgroundColor: Theme.color_background },
  head: { paddingLeft: 16 },
});
