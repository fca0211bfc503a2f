import { SafeStateScreen, type ScreenProps } from '@/components/base/SafeStateScreen';
import { menuHeader } from '@/components/header/menuHeader';
import { Screen } from '@/components/page/Screen';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';
import { SORT_TAB_MAP } from '@/parts/goods/sort/sortTabs';
import { currentSite } from '@/utils/market/currentSite';
import { goodsSections } from '@/filters/slideout/goodsPanels';
import { GoodsSearchContent } from './goods/GoodsSearchContent';
import { SameTitleGoods } from './title/SameTitleGoods';
import { ComparedGoods, COMPARED_GOODS_HEIGHT } from './title/ComparedGoods';

interface State {
  goods: SameTitleGoods;
}

const { DEFAULT, PRICE, NEW } = SORT_TAB_MAP;
const sortTabs = [DEFAULT, PRICE, NEW];
const sections = ['time', ...goodsSections] as const;

/** Compares the prices of all stalls that sell goods under the same title. */
@Store.connect(STATEKEYS.SITE_CURRENT_SITE)
export default class ItemSearchTitleScreen extends SafeStateScreen<ScreenProps<'ROUTES_ITEM_SEARCH_TITLE'>, State> {
  override state: State = { goods: this.open() };

  /** The site may be changed on a screen above this one. */
  override componentDidUpdate(): void {
    if (this.state.goods.choice.site_id !== currentSite()) this.setStateSafely({ goods: this.open() });
  }

  private open(): SameTitleGoods {
    const keyword = this.navigationParams.item?.item_title ?? '';
    return new SameTitleGoods({ keyword, site_id: currentSite(), filters: {} });
  }

  override render() {
    const { goods } = this.state;
    return (
      <Screen
        headerTitle="同款宝贝"
        headerProps={menuHeader}
        responsive
        targetStateKey={STATEKEYS.ITEMS_LIST_ACTIVE_ITEM}
      >
        <GoodsSearchContent
          goods={goods}
          sortTabs={sortTabs}
          sections={sections}
          showSiteKeywords={false}
          emptyState={{ title: '暂无相关数据', buttonOnPress: () => void goods.refresh() }}
          top={{ height: COMPARED_GOODS_HEIGHT, content: <ComparedGoods {...this.navigationParams.item} /> }}
        />
      </Screen>
    );
  }
}
