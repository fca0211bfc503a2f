import { createRef } from 'react';
import { Animated, Image, View } from 'react-native';
import { SafeStateComp } from '@/components/base/SafeStateComp';
import * as Theme from '@/components/theme/Theme';
import supply_chain_top from '@/components/vosk-img/supply_chain_top.png';
import { DropDownMenuTheme } from '@/filters/bar/barTheme';
import { DropDownMenu } from '@/filters/bar/DropDownMenu';
import type { FilterMap } from '@/filters/FilterPanel';
import { FilteredSearch } from '@/filters/results/FilteredSearch';
import type { GoodsRow } from '@/framework/api/records/goods';
import { WaitingCards } from '@/parts/goods/list/WaitingCards';
import type { LongListRef } from '@/parts/list/LongList';
import { LoadingOverlay } from '@/parts/list/LoadingOverlay';
import { PagedList } from '@/parts/list/PagedList';
import { PagesConsumer } from '@/parts/list/usePages';
import { Resource } from '@/parts/loading/Resource';
import { loadAdvertShopPanels, type SupplyChainAdvertShop } from './advertShops';
import { advertPanelHeight, filterBarHeight, GROUND_HEIGHT, SEARCH_HEIGHT, TOP_BAR } from './sizes';
import { SupplyChainAdvertPanel } from './SupplyChainAdvertPanel';
import { cardWidth, SupplyChainGoodsCard } from './SupplyChainGoodsCard';
import { supplyGoodsOf } from './supplyGoods';
import { WaitingPanel } from './WaitingPanel';

interface Props {
  zdid: number;
}

/** The hub's goods below the stalls that advertise, with filters that stay in sight. */
export class SupplyChainGoodsList extends SafeStateComp<Props> {
  private goodsSearch = new FilteredSearch(supplyGoodsOf(this.props.zdid));
  private adverts = new Resource(() => loadAdvertShopPanels(this.props.zdid), { reloadAfter: 'an hour' });
  private scrollY = new Animated.Value(0);
  private list = createRef<LongListRef>();
  /** The last keyword searched for; undefined after a failure, so that it can be searched again. */
  private keyword?: string = '';

  override componentDidMount(): void {
    this.connect(this.adverts);
  }

  /** Absent while loading, when a skeleton reserves their room. */
  private get shops(): readonly SupplyChainAdvertShop[] | undefined {
    const { value, failure } = this.adverts.view;
    return value ?? (failure && []);
  }

  private get headHeight(): number {
    return this.shops?.length === 0 ? 0 : advertPanelHeight;
  }

  /** New goods begin below the filter bar, wherever that is. */
  private scrollToFirstGoods(): void {
    const list = this.list.current;
    list?.scrollTo(Math.min(list.offset(), this.headHeight));
  }

  private choose = async (filters: FilterMap): Promise<void> => {
    if (await this.goodsSearch.choose(filters)) this.scrollToFirstGoods();
  };

  search = async (keyword: string): Promise<void> => {
    if (keyword === this.keyword) return;
    this.keyword = keyword;
    if (await this.goodsSearch.search(keyword)) this.scrollToFirstGoods();
    else if (keyword === this.keyword) this.keyword = undefined;
  };

  private renderHead() {
    const { shops } = this;
    const opacity = this.scrollY.interpolate({
      inputRange: [0, advertPanelHeight],
      outputRange: [1, 0],
      extrapolate: 'clamp',
    });
    return (
      <View style={[styles.head, { height: this.headHeight + filterBarHeight }]}>
        <Image source={supply_chain_top} aria-hidden style={styles.ground} />
        {this.headHeight > 0 && (
          <Animated.View style={{ opacity }}>
            {shops ? <SupplyChainAdvertPanel shops={shops} /> : <WaitingPanel />}
          </Animated.View>
        )}
      </View>
    );
  }

  private renderCard = ({ item, index }: { item: GoodsRow; index: number }) => (
    <View style={index % 2 ? styles.right : styles.left}>
      <SupplyChainGoodsCard data={item} />
    </View>
  );

  private renderBar() {
    const { panels, filters } = this.goodsSearch.view;
    const { headHeight } = this;
    const translateY = this.scrollY.interpolate({
      inputRange: [0, headHeight || 1],
      outputRange: [headHeight, 0],
      extrapolate: 'clamp',
    });
    return (
      <Animated.View style={[styles.bar, { transform: [{ translateY }] }]}>
        <DropDownMenu
          mainPanels={panels?.main ?? []}
          filters={filters}
          onSelectChanged={this.choose}
          theme={DropDownMenuTheme.supplyChain}
          style={styles.filters}
        />
      </Animated.View>
    );
  }

  private renderPage = ({ result, isChoosing }: typeof this.goodsSearch.view) => (
    <View style={styles.page}>
      <PagedList
        ref={this.list}
        animatedOffset={this.scrollY}
        pages={this.goodsSearch.pages}
        numColumns={2}
        renderItem={this.renderCard}
        header={this.renderHead()}
        onRefresh={this.goodsSearch.refresh}
        waiting={<WaitingCards />}
        whenEmpty={{ type: 'item', title: '暂无匹配的宝贝' }}
      />
      {isChoosing && result.rows.length > 0 && <LoadingOverlay top={this.headHeight + filterBarHeight} />}
      {this.renderBar()}
    </View>
  );

  override render() {
    return <PagesConsumer pages={this.goodsSearch}>{this.renderPage}</PagesConsumer>;
  }
}

const styles = Theme.createStyle({
  page: { flex: 1, borderTopLeftRadius: 8, borderTopRightRadius: 8, overflow: 'hidden' },
  head: { overflow: 'hidden' },
  // Continues the picture behind the page's top.
  ground: {
    position: 'absolute',
    top: -(TOP_BAR + SEARCH_HEIGHT),
    left: 0,
    width: Theme.SCREEN_WIDTH,
    height: GROUND_HEIGHT,
  },
  left: { alignItems: 'flex-start' },
  right: { width: cardWidth, alignSelf: 'flex-end' },
  bar: { position: 'absolute', top: 0, left: 0, right: 0, height: filterBarHeight },
  filters: {
    height: filterBarHeight,
    paddingHorizontal: 8,
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
    backgroundColor: Theme.color_background,
  },
});
