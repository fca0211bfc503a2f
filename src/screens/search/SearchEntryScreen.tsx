import { startTransition } from 'react';
import type { TextInput } from 'react-native';
import { afterInteractions } from '../../components/base/afterInteractions';
import { SafeStateScreen, type ScreenProps } from '../../components/base/SafeStateScreen';
import { Screen } from '../../components/page/Screen';
import { HeaderSearchBand } from '../../components/search/HeaderSearchBand';
import * as Theme from '../../components/theme/Theme';
import { STATEKEYS } from '../../framework/store/stateKeys';
import { saveKeyword } from '../../parts/search/searchHistory';
import { SearchHistoryPanel } from '../../parts/search/SearchHistoryPanel';
import { SearchSuggestList } from '../../parts/search/SearchSuggestList';
import { Suggestions } from '../../parts/search/Suggestions';
import { getSearchSuggest, type Suggestion } from '../../utils/search/getSearchSuggest';
import { currentSite } from '../../utils/market/currentSite';
import { placeholderOf, type SearchKind } from './entry/searchKinds';
import { SearchTypeSelector } from './entry/SearchTypeSelector';
import { showResults } from './entry/showResults';

interface State {
  type: SearchKind;
  keyword: string;
  suggestList: readonly Suggestion[];
}

/** The keyboard opens after the screen's transition. */
const FOCUS_DELAY = 500;

/** The search field, with suggestions and earlier searches. */
export default class SearchEntryScreen extends SafeStateScreen<ScreenProps<'ROUTES_SEARCH_ENTRY'>, State> {
  override state: State = {
    type: this.navigationParams.type ?? 'goods',
    keyword: this.navigationParams.keyword ?? '',
    suggestList: [],
  };

  private history = this.navigationParams.historyStateKey ?? STATEKEYS.SEARCH_HISTORY;
  private input: TextInput | null = null;
  private focusTimer?: ReturnType<typeof setTimeout>;
  private suggestions = new Suggestions(
    (keyword) =>
      getSearchSuggest({ site_id: currentSite(), type: this.state.type, keyword, pageSize: 10, from: 'app' }),
    (suggestList) => this.setStateSafely({ suggestList }),
  );

  override componentDidMount(): void {
    this.focusLater();
    this.addCleanup(this.props.navigation?.addListener('focus', this.focusLater));
  }

  /** Result screens lead back here with their keyword. */
  override componentDidUpdate({ route }: ScreenProps<'ROUTES_SEARCH_ENTRY'>): void {
    const { params } = this.props.route ?? {};
    if (params !== route?.params && params?.keyword !== undefined) this.type(params.keyword);
  }

  override componentWillUnmount(): void {
    this.setUnmount();
    clearTimeout(this.focusTimer);
    this.suggestions.stop();
  }

  private focusLater = (): void => {
    clearTimeout(this.focusTimer);
    this.focusTimer = setTimeout(() => this.input?.focus(), FOCUS_DELAY);
  };

  private suggest = (): void => {
    const { type, keyword } = this.state;
    void this.suggestions.fetchFor(type === 'factory' ? '' : keyword);
  };

  private type = (keyword: string): void => this.setStateSafely({ keyword }, this.suggest);

  private choose = (type: SearchKind): void => this.setStateSafely({ type }, this.suggest);

  private clear = (): void => {
    this.type('');
    this.input?.focus();
  };

  private search = async (keyword: string): Promise<void> => {
    if (!keyword) return;
    // Opening the results has priority over updating this screen beneath them.
    if (keyword !== this.state.keyword) startTransition(() => this.type(keyword));
    const { type } = this.state;
    await showResults({ type, keyword }, this.navigationParams.toRouteName);
    await afterInteractions();
    saveKeyword(this.history, keyword);
  };

  override render() {
    const { type, keyword, suggestList } = this.state;
    const { hideHotSearch, hideTabSelector, keywordPlaceholder } = this.navigationParams;
    return (
      <Screen style={styles.page}>
        <HeaderSearchBand
          type="tab"
          backButton="right"
          textInputProps={{
            value: keyword,
            placeholder: keywordPlaceholder ?? placeholderOf(type),
            maxLength: 100,
            onChangeText: this.type,
            onSubmitEditing: () => void this.search(this.state.keyword.trim()),
            getInputRef: (input) => (this.input = input),
          }}
          showClearButton={keyword !== ''}
          clearCallback={this.clear}
          showStuButton={type !== 'factory'}
          style={styles.head}
        />
        {!hideTabSelector && <SearchTypeSelector chosen={type} onChange={this.choose} />}
        <SearchSuggestList suggestList={suggestList} onKeySelect={this.type} onKeySearch={this.search} />
        <SearchHistoryPanel
          kind={type}
          history={this.history}
          hideHotSearch={hideHotSearch}
          isHidden={suggestList.length > 0}
          onSearch={this.search}
        />
      </Screen>
    );
  }
}

const styles = Theme.createStyle({
  page: { backgroundColor: Theme.color_background },
  head: { paddingLeft: 12 },
});
