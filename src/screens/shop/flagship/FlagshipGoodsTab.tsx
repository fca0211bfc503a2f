import { Image, Text, View } from 'react-native';
import { Placeholder } from '../../../components/page/Placeholder';
import * as Theme from '../../../components/theme/Theme';
import flagship from '../../../components/vosk-img/flagship.png';
import { getFlagshipGoodsPanels, newGoodsPanel, toFlagshipChoice } from '../../../filters/shop/flagshipPanels';
import type { GoodsRow } from '../../../framework/api/records/goods';
import type { GoodsItem } from '../../../parts/goods/GoodsItem';
import type { GoodsView } from '../../../parts/goods/list/GoodsPages';
import { PagedGoods } from '../../../parts/goods/list/PagedGoods';
import type { LongListOptions } from '../../../parts/list/LongList';
import { cardWidth } from '../../../utils/item/GoodsCardLayout';
import { FlagshipGoods } from './FlagshipGoods';
import { beginWith, FlagshipTab } from './FlagshipTab';

const ShopName = ({ shop_name }: Pick<GoodsItem, 'shop_name'>) => (
  <View style={styles.stall}>
    <Image source={flagship} style={styles.sign} />
    <Text numberOfLines={1} ellipsizeMode="tail" style={styles.name}>
      {shop_name}
    </Text>
  </View>
);

/** Room for the stall below the title. */
const CAPTION = 98;

const cardOptions = {
  style: { wrapper: { height: cardWidth + CAPTION }, caption: { height: CAPTION } },
  showOriginalPrice: true,
  onRenderTitleBottom: (goods: GoodsItem) => <ShopName shop_name={goods.shop_name} />,
};

const start = beginWith(newGoodsPanel);

/** What the flagship stalls of the site sell. */
export class FlagshipGoodsTab extends FlagshipTab<GoodsRow, GoodsView> {
  protected override readonly hint = '输入关键字、货号或类目';
  protected override readonly pages = new FlagshipGoods(
    this.props.zdid,
    (view) => this.setStateSafely({ view }),
    toFlagshipChoice(start.filters),
  );

  override state = { ...start, view: this.pages.view };

  protected override loadPanels = () => getFlagshipGoodsPanels(this.props.zdid);

  /** The goods tell by themselves. */
  protected override tell(): void {}

  protected override renderList(list: LongListOptions) {
    return (
      <PagedGoods
        {...list}
        pages={this.pages}
        view={this.state.view}
        cardOptions={cardOptions}
        onRefresh={this.refresh}
        whenEmpty={<Placeholder type="item" title="暂无匹配的宝贝" style={styles.blank} />}
        placeholderStyle={styles.blank}
      />
    );
  }
}

const styles = Theme.createStyle({
  blank: { minHeight: Theme.SCREEN_HEIGHT * 0.6 },
  stall: { flexDirection: 'row', alignItems: 'center', marginTop: 2 },
  sign: { width: 14, height: 14, marginRight: 4 },
  name: { flexShrink: 1, fontSize: 12, lineHeight: 18, color: Theme.color_secondary },
});
