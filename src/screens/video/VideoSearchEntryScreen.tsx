import type { TextInput } from 'react-native';
import { SafeStateScreen, type ScreenProps } from '../../components/base/SafeStateScreen';
import { Screen } from '../../components/page/Screen';
import { HeaderSearchBand } from '../../components/search/HeaderSearchBand';
import { ApiClient } from '../../framework/api/ApiClient';
import { Navigator } from '../../framework/navigation/Navigator';
import { STATEKEYS } from '../../framework/store/stateKeys';
import { loadHotWords } from '../../parts/search/loadHotWords';
import { noteKeyword } from '../../parts/search/searchHistory';
import { SearchHistoryPanel } from '../../parts/search/SearchHistoryPanel';
import { SearchSuggestList } from '../../parts/search/SearchSuggestList';
import { Suggestions } from '../../parts/search/Suggestions';
import type { Suggestion } from '../../utils/search/getSearchSuggest';
import { dark } from './search/dark';

interface State {
  keyword: string;
  suggestList: readonly Suggestion[];
}

/** The keyboard comes when the screen has slid in. */
const FOCUS_DELAY = 500;

const fetchSuggestions = async (keyword: string): Promise<Suggestion[]> => {
  try {
    return (await ApiClient.video.getSearchSuggest({ keyword })).data;
  } catch (error) {
    console.log('视频搜索建议未读取', error);
    return [];
  }
};

/** Here one says what videos one looks for. */
export default class VideoSearchEntryScreen extends SafeStateScreen<ScreenProps<'ROUTES_VIDEO_SEARCH_ENTRY'>, State> {
  override state: State = { keyword: '', suggestList: [] };

  private input: TextInput | null = null;
  private focusTimer?: ReturnType<typeof setTimeout>;
  private stopFocus?: () => void;
  private suggestions = new Suggestions(fetchSuggestions, (suggestList) => this.setStateSafely({ suggestList }));

  override componentDidMount(): void {
    this.focusLater();
    this.stopFocus = this.props.navigation?.addListener('focus', this.focusLater);
    void loadHotWords();
  }

  override componentWillUnmount(): void {
    super.componentWillUnmount();
    clearTimeout(this.focusTimer);
    this.stopFocus?.();
    this.suggestions.stop();
  }

  private focusLater = (): void => {
    clearTimeout(this.focusTimer);
    this.focusTimer = setTimeout(() => this.input?.focus(), FOCUS_DELAY);
  };

  private type = (keyword: string): void =>
    this.setStateSafely({ keyword }, () => void this.suggestions.ask(this.state.keyword));

  private clear = (): void => {
    this.type('');
    this.input?.focus();
  };

  private search = (typed: string): void => {
    if (typed !== this.state.keyword) this.type(typed);
    const keyword = typed.trim();
    if (!keyword) return;
    noteKeyword(STATEKEYS.VIDEO_SEARCH_HISTORY, keyword);
    Navigator.to('ROUTES_VIDEO_SEARCH_RESULT', { keyword });
  };

  override render() {
    const { keyword, suggestList } = this.state;
    const { type = 'goods' } = this.navigationParams;
    return (
      <Screen barStyle="light-content" style={dark.page}>
        <HeaderSearchBand
          darkModel
          type="tab"
          backButton="right"
          showSearchIcon={false}
          textInputStyle={dark.field}
          textInputProps={{
            value: keyword,
            placeholder: '宝贝关键字或货号',
            maxLength: 100,
            onChangeText: this.type,
            onSubmitEditing: () => this.search(keyword),
            getInputRef: (input) => (this.input = input),
          }}
          showClearButton={keyword !== ''}
          clearCallback={this.clear}
          style={dark.entryBand}
        />
        {suggestList.length > 0 ? (
          <SearchSuggestList isDark suggestList={suggestList} onKeySelect={this.type} onKeySearch={this.search} />
        ) : (
          <SearchHistoryPanel isDark kind={type} history={STATEKEYS.VIDEO_SEARCH_HISTORY} onSearch={this.search} />
        )}
      </Screen>
    );
  }
}
