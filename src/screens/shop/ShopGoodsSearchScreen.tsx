import type { TextInput } from 'react-native';
import { SafeStateScreen, type ScreenProps } from '../../components/base/SafeStateScreen';
import { Screen } from '../../components/page/Screen';
import { HeaderSearchBand } from '../../components/search/HeaderSearchBand';
import * as Theme from '../../components/theme/Theme';
import { Navigator } from '../../framework/navigation/Navigator';
import { STATEKEYS } from '../../framework/store/stateKeys';
import { loadHotWords } from '../../parts/search/loadHotWords';
import { noteKeyword } from '../../parts/search/searchHistory';
import { SearchHistoryPanel } from '../../parts/search/SearchHistoryPanel';
import { SearchSuggestList } from '../../parts/search/SearchSuggestList';
import { Suggestions } from '../../parts/search/Suggestions';
import type { Suggestion } from '../../utils/search/getSearchSuggest';
import { suggestGoods } from '../../parts/shop/goods/suggestGoods';

interface State {
  keyword: string;
  suggestList: readonly Suggestion[];
}

/** Here one says what one looks for in a stall. */
export default class ShopGoodsSearchScreen extends SafeStateScreen<ScreenProps<'ROUTES_SHOP_GOODS_SEARCH'>, State> {
  override state: State = {
    keyword: this.navigationParams.keyword ?? this.navigationParams.categoryName ?? '',
    suggestList: [],
  };

  private input: TextInput | null = null;
  private suggestions = new Suggestions(
    (keyword) => suggestGoods(this.navigationParams.id ?? '', keyword),
    (suggestList) => this.setStateSafely({ suggestList }),
  );

  override componentDidMount(): void {
    void this.focusField();
    this.untilGone(this.props.navigation?.addListener('focus', () => void this.focusField()));
    void this.suggestions.ask(this.state.keyword, 0);
    void loadHotWords();
  }

  /** Results lead back here with the text to begin anew with. */
  override componentDidUpdate({ route }: ScreenProps<'ROUTES_SHOP_GOODS_SEARCH'>): void {
    const { params } = this.props.route ?? {};
    if (params !== route?.params && params?.keyword !== undefined) this.type(params.keyword);
  }

  override componentWillUnmount(): void {
    this.setUnmount();
    this.suggestions.stop();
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

  private search = (keyword: string): void => {
    if (!keyword) return;
    if (keyword !== this.state.keyword) this.type(keyword);
    noteKeyword(STATEKEYS.SEARCH_HISTORY, keyword, true);
    const { id = '', channel, cid, isVoskCategory } = this.navigationParams;
    Navigator.to('ROUTES_SEARCH_RESULT_SHOP', { id, channel, cid, isVoskCategory, keyword });
  };

  private leave = (): void => Navigator.back(this.navigationParams.backTo);

  override render() {
    const { keyword, suggestList } = this.state;
    return (
      <Screen style={styles.page}>
        <HeaderSearchBand
          type="tab"
          backButton="right"
          onBackPress={this.leave}
          textInputProps={{
            value: keyword,
            placeholder: '请输入宝贝关键字或货号',
            maxLength: 100,
            onChangeText: this.type,
            onSubmitEditing: () => this.search(this.state.keyword.trim()),
            getInputRef: (input) => (this.input = input),
          }}
          showClearButton={keyword !== ''}
          clearCallback={() => {
            this.type('');
            this.input?.focus();
          }}
          showStuButton
          style={styles.head}
        />
        <SearchSuggestList suggestList={suggestList} onKeySelect={this.type} onKeySearch={this.search} />
        <SearchHistoryPanel
          kind="goods"
          history={STATEKEYS.SEARCH_HISTORY}
          isAway={suggestList.length > 0}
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
