import { Animated, View } from 'react-native';
import { SafeStateComp } from '../../../components/base/SafeStateComp';
import { Placeholder } from '../../../components/page/Placeholder';
import * as Theme from '../../../components/theme/Theme';
import { DropDownMenu } from '../../../filters/bar/DropDownMenu';
import type { FilterMap } from '../../../filters/FilterPanel';
import { newestPanel, supplyChainPanels, toSupplyChainChoice } from '../../../filters/shop/supplyChainPanels';
import { getDefaultFilterInfos } from '../../../filters/state/filterMap';
import type { GoodsItem } from '../../../parts/goods/GoodsItem';
import type { GoodsView } from '../../../parts/goods/list/GoodsPages';
import { PagedGoods } from '../../../parts/goods/list/PagedGoods';
import { ListPlace, listOptions } from '../../../parts/list/ListPlace';
import { cardWidth } from '../../../utils/item/GoodsCardLayout';
import { fetchAdvertShops, type SupplyChainAdvertShop } from './advertShops';
import { FabricLine } from './FabricLine';
import { advertPanelHeight, SupplyChainAdvertPanel } from './SupplyChainAdvertPanel';
import { SupplyChainGoods } from './SupplyChainGoods';

interface Props {
  zdid: number;
  keyword: string;
}

interface State {
  view: GoodsView;
  filters: FilterMap;
  shops: readonly SupplyChainAdvertShop[];
}

const BAR = 40;
/** Room for fabric and stall below the title. */
const CAPTION = 116;

const start = getDefaultFilterInfos([newestPanel]);

const cardOptions = {
  hideMarket: true,
  style: { wrapper: { height: cardWidth + CAPTION }, caption: { height: CAPTION } },
  onRenderTitleBottom: ({ gid, shop_name }: GoodsItem) => <FabricLine key={gid} gid={gid} shop_name={shop_name} />,
};

/** The goods of the source factories, below some that are advertised. Another site needs another one of these. */
export class SupplyChainGoodsList extends SafeStateComp<Props, State> {
  private goods = new SupplyChainGoods(
    this.props.zdid,
    (view) => this.setStateSafely({ view }),
    toSupplyChainChoice(start),
  );
  private place = new ListPlace();

  override state: State = { view: this.goods.view, filters: start, shops: [] };

  override componentDidMount(): void {
    void this.goods.refresh();
    void fetchAdvertShops(this.props.zdid).then((shops) => this.setStateSafely({ shops }));
  }

  override componentDidUpdate({ keyword }: Props): void {
    if (keyword !== this.props.keyword) void this.choose(this.state.filters);
  }

  override componentWillUnmount(): void {
    this.setUnmount();
    this.goods.stop();
  }

  private choose = async (filters: FilterMap): Promise<void> => {
    this.setStateSafely({ filters });
    this.place.list.current?.scrollToTop();
    await this.goods.choose({ ...toSupplyChainChoice(filters), keyword: this.props.keyword || undefined });
  };

  private renderHead(height: number) {
    const { shops, filters } = this.state;
    const { scrollY } = this.place;
    const range = { inputRange: [0, height || 1], extrapolate: 'clamp' as const };
    return (
      <>
        {height > 0 && (
          <Animated.View
            style={[
              styles.adverts,
              { height },
              {
                opacity: scrollY.interpolate({ ...range, outputRange: [1, 0] }),
                transform: [{ translateY: scrollY.interpolate({ ...range, outputRange: [0, -height] }) }],
              },
            ]}
          >
            <SupplyChainAdvertPanel data={shops} />
          </Animated.View>
        )}
        <Animated.View
          style={[
            styles.bar,
            { transform: [{ translateY: scrollY.interpolate({ ...range, outputRange: [height, 0] }) }] },
          ]}
        >
          <DropDownMenu
            mainPanels={supplyChainPanels}
            filters={filters}
            onSelectChanged={this.choose}
            style={styles.menu}
          />
        </Animated.View>
      </>
    );
  }

  override render() {
    const height = this.state.shops.length > 0 ? advertPanelHeight : 0;
    return (
      <View style={styles.page}>
        <PagedGoods
          {...listOptions({ place: this.place, isActive: true, spaceAbove: height + BAR })}
          pages={this.goods}
          view={this.state.view}
          cardOptions={cardOptions}
          onRefresh={() => this.goods.refresh()}
          whenEmpty={<Placeholder type="item" title="暂无匹配的宝贝" style={styles.blank} />}
          placeholderStyle={styles.blank}
        />
        {this.renderHead(height)}
      </View>
    );
  }
}

const styles = Theme.createStyle({
  page: { flex: 1, overflow: 'hidden', borderTopLeftRadius: 8, borderTopRightRadius: 8 },
  adverts: { position: 'absolute', top: 0, left: 0, right: 0, paddingHorizontal: 12, backgroundColor: '#1D2029' },
  bar: { position: 'absolute', top: 0, left: 0, right: 0 },
  menu: { height: BAR, borderTopLeftRadius: 8, borderTopRightRadius: 8 },
  blank: { minHeight: Theme.SCREEN_HEIGHT * 0.6 },
});
