import { SafeStateScreen, type ScreenProps } from '@/components/base/SafeStateScreen';
import { Screen } from '@/components/page/Screen';
import { HeaderSearchBand } from '@/components/search/HeaderSearchBand';
import * as Theme from '@/components/theme/Theme';
import { Navigator } from '@/framework/navigation/Navigator';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { GoodsChoice } from './GoodsChoice';

const editKeyword = (): void => Navigator.back();

/** The goods of a stall that a search finds, to post about one of them. */
export default class NewsSearchResultScreen extends SafeStateScreen<ScreenProps<'ROUTES_NEWS_SEARCH_RESULT'>> {
  /** Goods ticked before the search may not be among its results. */
  override componentDidMount(): void {
    Store.update(STATEKEYS.NEWS_SELECTED_GOOD, {});
  }

  override render() {
    const { keyword = '', sid = 0 } = this.navigationParams;
    return (
      <Screen style={styles.page}>
        <HeaderSearchBand
          type="tab"
          backButton="left"
          textInputProps={{ value: keyword }}
          onInputPress={editKeyword}
          showClearButton={keyword !== ''}
          clearCallback={editKeyword}
          style={styles.head}
        />
        <GoodsChoice sid={sid} keyword={keyword} whenEmpty="暂无搜索的商品~" />
      </Screen>
    );
  }
}

const styles = Theme.createStyle({
  page: { backgroundColor: Theme.color_background },
  head: { paddingRight: 12 },
});
