import type { TextInput } from 'react-native';
import { SafeStateScreen, type ScreenProps } from '../../../components/base/SafeStateScreen';
import { Screen } from '../../../components/page/Screen';
import { HeaderSearchBand } from '../../../components/search/HeaderSearchBand';
import * as Theme from '../../../components/theme/Theme';
import { Navigator } from '../../../framework/navigation/Navigator';
import { SearchSuggestList } from '../../../parts/search/SearchSuggestList';
import { Suggestions } from '../../../parts/search/Suggestions';
import { suggestGoods } from '../../../parts/shop/goods/suggestGoods';
import type { Suggestion } from '../../../utils/search/getSearchSuggest';

interface State {
  searchValue: string;
  suggestList: readonly Suggestion[];
}

/** Here one says which goods of a stall one looks for, to post about it. */
export default class NewsSearchEntryScreen extends SafeStateScreen<ScreenProps<'ROUTES_NEWS_SEARCH_ENTRY'>, State> {
  override state: State = { searchValue: '', suggestList: [] };

  private sid = this.navigationParams.sid ?? '';
  private input: TextInput | null = null;
  private suggestions = new Suggestions(
    (keyword) => suggestGoods(this.sid, keyword),
    (suggestList) => this.setStateSafely({ suggestList }),
  );

  override componentDidMount(): void {
    void this.focusField();
    this.untilGone(
      this.props.navigation?.addListener('focus', () => void this.focusField()),
      () => this.suggestions.stop(),
    );
  }

  /** The keyboard comes when the screen has slid in. */
  private async focusField(): Promise<void> {
    await Navigator.checkTransition();
    if (!this.unmount) this.input?.focus();
  }

  private type = (searchValue: string): void => {
    this.setStateSafely({ searchValue });
    void this.suggestions.ask(searchValue);
  };

  private search = (text: string): void => {
    const keyword = text.trim();
    if (!keyword) return;
    if (text !== this.state.searchValue) this.type(text);
    Navigator.to('ROUTES_NEWS_SEARCH_RESULT', { keyword, sid: this.sid });
  };

  override render() {
    const { searchValue, suggestList } = this.state;
    return (
      <Screen style={styles.page}>
        <HeaderSearchBand
          type="tab"
          backButton="right"
          textInputProps={{
            value: searchValue,
            placeholder: '搜商品、货号',
            maxLength: 100,
            onChangeText: this.type,
            onSubmitEditing: () => this.search(this.state.searchValue),
            getInputRef: (input) => (this.input = input),
          }}
          showClearButton={searchValue !== ''}
          clearCallback={() => {
            this.type('');
            this.input?.focus();
          }}
          style={styles.head}
        />
        <SearchSuggestList suggestList={suggestList} onKeySelect={this.type} onKeySearch={this.search} />
      </Screen>
    );
  }
}

const styles = Theme.createStyle({
  page: { backgroundColor: Theme.color_background },
  head: { paddingLeft: 12 },
});
