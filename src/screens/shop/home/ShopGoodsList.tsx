import type { ReactNode } from 'react';
import { View, type LayoutChangeEvent } from 'react-native';
import { SafeStateComp } from '../../../components/base/SafeStateComp';
import { Placeholder } from '../../../components/page/Placeholder';
import * as Theme from '../../../components/theme/Theme';
import type { FilterMap } from '../../../filters/FilterPanel';
import { toStallGoodsChoice } from '../../../filters/shop/stallGoodsPanels';
import type { ShopGoodsRow } from '../../../framework/api/records/goodsSearch';
import type { GoodsItem } from '../../../parts/goods/GoodsItem';
import type { GoodsView } from '../../../parts/goods/list/GoodsPages';
import { PagedGoods } from '../../../parts/goods/list/PagedGoods';
import { WaitingCards } from '../../../parts/goods/list/WaitingCards';
import { GoodsSortBarHeight } from '../../../parts/goods/sort/GoodsSortBar';
import { StallGoods, type StallGoodsScope } from '../../../parts/shop/goods/StallGoods';
import { ShopGoodsSortBar } from './ShopGoodsSortBar';
import { listOptions, StallPlace, type StallListProps } from './StallPlace';
import { StickyBars } from './StickyBars';

interface Props extends Partial<StallListProps> {
  scope: StallGoodsScope;
  channel?: number | string;
  sort?: string;
  /** Day by day, the newest first, and in no other order. */
  isNewest?: boolean;
  /** The newest goods, known from the list that led here. */
  picture?: string;
  /** Stands above the sort bar. */
  notice?: ReactNode;
  onSearchBtnPress?: () => void;
}

interface State {
  view: GoodsView;
  listTab: string;
  filter: FilterMap;
  barsHeight: number;
}

const ALL = 'all';
const NEWEST = 'new_desc';

const dayOf = (goods: GoodsItem & Partial<Pick<ShopGoodsRow, 'new_time'>>): string =>
  goods.new_time?.slice(0, 10) ?? '';

/** What a stall sells, or what a search finds of it. */
export class ShopGoodsList extends SafeStateComp<Props, State> {
  private sort = this.props.isNewest ? NEWEST : (this.props.sort ?? ALL);
  private goods = new StallGoods(this.props.scope, (view) => this.setStateSafely({ view }), { sort: this.sort });
  private place = this.props.place ?? new StallPlace();

  override state: State = {
    view: this.goods.view,
    listTab: this.sort,
    filter: {},
    barsHeight: this.props.isNewest ? 0 : GoodsSortBarHeight,
  };

  private cardOptions = {
    hideMarket: true,
    showIconWithRecommend: true,
    showIconWithPrepare: true,
    channel: this.props.channel === undefined ? undefined : String(this.props.channel),
  };

  override componentDidMount(): void {
    void this.goods.refresh();
  }

  override componentWillUnmount(): void {
    this.setUnmount();
    this.goods.stop();
  }

  private choose = async (listTab: string, filter: FilterMap): Promise<void> => {
    if (listTab === this.state.listTab && filter === this.state.filter) return;
    this.setStateSafely({ listTab, filter });
    this.place.list.current?.scrollToTop();
    await this.goods.choose({ sort: listTab, ...toStallGoodsChoice(filter) });
  };

  private refresh = (): Promise<unknown> => this.goods.refresh();

  private measureBars = ({ nativeEvent }: LayoutChangeEvent): void => {
    const { height: barsHeight } = nativeEvent.layout;
    if (barsHeight !== this.state.barsHeight) this.setStateSafely({ barsHeight });
  };

  private renderEmpty() {
    const { listTab, filter } = this.state;
    const isNarrowed = Object.values(toStallGoodsChoice(filter)).some(Boolean);
    const showAll = (): Promise<void> => this.choose(listTab, {});
    return (
      <Placeholder
        type="item"
        title="暂无相关宝贝"
        buttonText={isNarrowed ? '看看全部' : undefined}
        buttonOnPress={() => void (isNarrowed ? showAll() : this.refresh())}
        style={styles.blank}
      />
    );
  }

  override render() {
    const { isNewest, isActive = true, spaceAbove = 0, onScroll, picture, notice, onSearchBtnPress } = this.props;
    const { view, listTab, filter, barsHeight } = this.state;
    return (
      <View style={styles.page}>
        <PagedGoods
          {...listOptions({ place: this.place, isActive, spaceAbove: spaceAbove + barsHeight, onScroll })}
          pages={this.goods}
          view={view}
          total={isNewest ? undefined : this.goods.total}
          dayOf={isNewest ? dayOf : undefined}
          cardOptions={this.cardOptions}
          onRefresh={this.refresh}
          waiting={<WaitingCards picture={picture} />}
          whenEmpty={this.renderEmpty()}
          placeholderStyle={styles.blank}
        />
        <StickyBars scrollY={this.place.scrollY} top={spaceAbove} height={barsHeight} onLayout={this.measureBars}>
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
