import type { TextInput } from 'react-native';
import { SafeStateScreen, type ScreenProps } from '../../../components/base/SafeStateScreen';
import { Screen } from '../../../components/page/Screen';
import { HeaderSearchBand } from '../../../components/search/HeaderSearchBand';
import * as Theme from '../../../components/theme/Theme';
import { Navigator } from '../../../framework/navigation/Navigator';
import { STATEKEYS } from '../../../framework/store/stateKeys';
import { loadHotWords } from '../../../parts/search/loadHotWords';
import { noteKeyword } from '../../../parts/search/searchHistory';
import { SearchHistoryPanel } from '../../../parts/search/SearchHistoryPanel';
import { SearchSuggestList } from '../../../parts/search/SearchSuggestList';
import { Suggestions } from '../../../parts/search/Suggestions';
import { currentSite } from '../../../utils/market/currentSite';
import { getSearchSuggest, type Suggestion } from '../../../utils/search/getSearchSuggest';

interface State {
  keyword: string;
  suggestList: readonly Suggestion[];
}

const suggest = (keyword: string): Promise<Suggestion[]> =>
  getSearchSuggest({ site_id: currentSite(), keyword, from: 'app' });

/** Here one says which post one looks for. */
export default class NewsSearchNewsScreen extends SafeStateScreen<ScreenProps<'ROUTES_NEWS_SEARCH_NEWS'>, State> {
  override state: State = { keyword: '', suggestList: [] };

  private input: TextInput | null = null;
  private suggestions = new Suggestions(suggest, (suggestList) => this.setStateSafely({ suggestList }));

  override componentDidMount(): void {
    void this.focusField();
    this.untilGone(
      this.props.navigation?.addListener('focus', () => void this.focusField()),
      () => this.suggestions.stop(),
    );
    if (!this.isOwn) void loadHotWords();
  }

  private get isOwn(): boolean {
    return this.navigationParams.type === 'my';
  }

  /** The keyboard comes when the screen has slid in. */
  private async focusField(): Promise<void> {
    await Navigator.checkTransition();
    if (!this.unmount) this.input?.focus();
  }

  private type = (keyword: string): void => {
    this.setStateSafely({ keyword });
    void this.suggestions.ask(keyword);
  };

  private search = async (keyword: string): Promise<void> => {
    if (!keyword.trim()) return;
    if (keyword !== this.state.keyword) this.setStateSafely({ keyword });
    if (!this.isOwn) noteKeyword(STATEKEYS.NEWS_SEARCH_NEWS_HISTORY, keyword);
    // Whoever types fast is done before the screen has slid in.
    await Navigator.checkTransition();
    Navigator.to('ROUTES_NEWS_SEARCH_NEWS_RESULT', { keyword, type: this.navigationParams.type });
  };

  override render() {
    const { keyword, suggestList } = this.state;
    return (
      <Screen style={styles.page}>
        <HeaderSearchBand
          type="tab"
          backButton="right"
          textInputProps={{
            value: keyword,
            placeholder: '搜货号或商品名',
            maxLength: 100,
            onChangeText: this.type,
            onSubmitEditing: () => void this.search(this.state.keyword.trim()),
            getInputRef: (input) => (this.input = input),
          }}
          showClearButton={keyword !== ''}
          clearCallback={() => this.type('')}
          style={styles.head}
        />
        <SearchSuggestList suggestList={suggestList} onKeySelect={this.type} onKeySearch={this.search} />
        {!this.isOwn && (
          <SearchHistoryPanel
            kind="goods"
            history={STATEKEYS.NEWS_SEARCH_NEWS_HISTORY}
            isAway={suggestList.length > 0}
            onSearch={this.search}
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
