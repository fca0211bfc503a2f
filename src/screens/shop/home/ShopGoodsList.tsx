import type { ReactNode } from 'react';
import { View, type LayoutChangeEvent } from 'react-native';
import { SafeStateComp } from '../../../components/base/SafeStateComp';
import type { PlaceholderProps } from '../../../components/page/Placeholder';
import * as Theme from '../../../components/theme/Theme';
import type { FilterMap } from '../../../filters/FilterPanel';
import { toStallGoodsChoice } from '../../../filters/shop/stallGoodsPanels';
import type { ShopGoodsRow } from '../../../framework/api/records/goodsSearch';
import type { GoodsItem } from '../../../parts/goods/GoodsItem';
import { PagedGoods } from '../../../parts/goods/list/PagedGoods';
import { WaitingCards } from '../../../parts/goods/list/WaitingCards';
import { GoodsSortBarHeight } from '../../../parts/goods/sort/GoodsSortBar';
import { PagesConsumer } from '../../../parts/list/usePages';
import { StallGoods, type StallGoodsScope } from '../../../parts/shop/goods/StallGoods';
import { ShopGoodsSortBar } from './ShopGoodsSortBar';
import { listOptions, TabScroll, type StallListProps } from './TabScroll';
import { StickyBars } from './StickyBars';

interface Props extends Partial<StallListProps> {
  scope: StallGoodsScope;
  channel?: number | string;
  sort?: string;
  /** Grouped by day, the newest first; can't be sorted otherwise. */
  isNewest?: boolean;
  /** The newest goods, known from the list that led here. */
  picture?: string;
  /** Stands above the sort bar. */
  notice?: ReactNode;
  onSearchBtnPress?: () => void;
}

interface State {
  listTab: string;
  filter: FilterMap;
  barsHeight: number;
}

const NEWEST = 'new_desc';

/** Links call the usual order "all", the bar calls it "default". */
const sortOf = (sort = 'default'): string => (sort === 'all' ? 'default' : sort);

const dayOf = (goods: GoodsItem & Partial<Pick<ShopGoodsRow, 'new_time'>>): string =>
  goods.new_time?.slice(0, 10) ?? '';

/** What a stall sells, or what a search finds of it. */
export class ShopGoodsList extends SafeStateComp<Props, State> {
  private sort = this.props.isNewest ? NEWEST : sortOf(this.props.sort);
  private goods = new StallGoods(this.props.scope, { sort: this.sort });
  private tabScroll = this.props.tabScroll ?? new TabScroll();

  override state: State = {
    listTab: this.sort,
    filter: {},
    barsHeight: this.props.isNewest ? 0 : GoodsSortBarHeight,
  };

  private loadedChoice: Pick<State, 'listTab' | 'filter'> = { listTab: this.sort, filter: this.state.filter };

  private cardOptions = {
    hideMarket: true,
    showIconWithRecommend: true,
    showIconWithPrepare: true,
    channel: this.props.channel === undefined ? undefined : String(this.props.channel),
  };

  private choose = async (listTab: string, filter: FilterMap): Promise<void> => {
    if (listTab === this.state.listTab && filter === this.state.filter) return;
    this.setStateSafely({ listTab, filter });
    this.tabScroll.list.current?.scrollToTop();
    const failure = await this.goods.choose({ sort: listTab, ...toStallGoodsChoice(filter) });
    if (this.state.listTab !== listTab || this.state.filter !== filter) return;
    // After a failure the bar shows the choice that the visible goods belong to.
    if (failure && this.goods.view.rows.length > 0) this.setStateSafely(this.loadedChoice);
    else this.loadedChoice = { listTab, filter };
  };

  private measureBars = ({ nativeEvent }: LayoutChangeEvent): void => {
    const { height: barsHeight } = nativeEvent.layout;
    if (barsHeight !== this.state.barsHeight) this.setStateSafely({ barsHeight });
  };

  private get emptyPlaceholder(): PlaceholderProps {
    const { listTab, filter } = this.state;
    const isFiltered = Object.values(toStallGoodsChoice(filter)).some(Boolean);
    return {
      type: 'item',
      title: '暂无相关宝贝',
      buttonText: isFiltered ? '看看全部' : undefined,
      buttonOnPress: () => void (isFiltered ? this.choose(listTab, {}) : this.goods.refresh()),
    };
  }

  override render() {
    const { isNewest, spaceAbove = 0, onScroll, picture, notice, onSearchBtnPress } = this.props;
    const { listTab, filter, barsHeight } = this.state;
    return (
      <View style={styles.page}>
        <PagesConsumer pages={this.goods}>
          {(view) => (
            <PagedGoods
              {...listOptions({ tabScroll: this.tabScroll, spaceAbove: spaceAbove + barsHeight, onScroll })}
              pages={this.goods}
              view={view}
              total={isNewest ? undefined : view.total}
              dayOf={isNewest ? dayOf : undefined}
              cardOptions={this.cardOptions}
              waiting={<WaitingCards picture={picture} />}
              whenEmpty={this.emptyPlaceholder}
              placeholderStyle={styles.blank}
            />
          )}
        </PagesConsumer>
        <StickyBars scrollY={this.tabScroll.scrollY} top={spaceAbove} height={barsHeight} onLayout={this.measureBars}>
          {notice}
          {!isNewest && (
            <ShopGoodsSortBar
              listTab={listTab}
              filter={filter}
              onTabItemPress={(tab) => this.choose(tab, filter)}
              onUpdateFilter={(chosen) => this.choose(listTab, chosen)}
              onSearchBtnPress={onSearchBtnPress}
            />
          )}
        </StickyBars>
      </View>
    );
  }
}

const styles = Theme.createStyle({
  page: { flex: 1, overflow: 'hidden' },
  blank: { minHeight: Theme.SCREEN_HEIGHT * 0.7, backgroundColor: Theme.color_background },
});
