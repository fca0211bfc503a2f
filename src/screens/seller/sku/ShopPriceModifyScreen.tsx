import { Text, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import * as Theme from '@/components/theme/Theme';
import { Navigator } from '@/framework/navigation/Navigator';
import { PriceFigure } from '@/parts/goods/PriceFigure';
import { Resource } from '@/parts/loading/Resource';
import type { GoodsSkuRecord } from '../routes';
import { SkuEditor, skuStyles } from './SkuEditor';
import { SkuName } from './SkuName';
import { loadSkus } from './skuStock';

/** The wholesale price of each colour and size of a goods. */
export default class ShopPriceModifyScreen extends SkuEditor<GoodsSkuRecord> {
  protected override readonly title = '销售价格';
  /** Prices are set on a screen of their own. */
  protected override readonly skuResource = new Resource<readonly GoodsSkuRecord[]>(
    () => loadSkus(this.navigationParams.gidUnique ?? ''),
    {
      failureWords: '获取商品sku信息失败',
      reloadAfter: 'a moment',
    },
  );

  protected override readonly head = (
    <View style={skuStyles.row}>
      <Text style={styles.head}>属性</Text>
      <Text style={[styles.head, styles.priceHead]}>拿货价</Text>
    </View>
  );

  protected override changeAll(): void {
    Navigator.to('ROUTES_SHOP_SET_PRICE', { gid: this.gid, skus: [...(this.skus ?? [])] });
  }

  private edit = (sku: GoodsSkuRecord): void => {
    const { item_pic_url = '' } = this.navigationParams;
    Navigator.to('ROUTES_SHOP_SET_PRICE', { type: 'single', gid: this.gid, sku, item_pic_url });
  };

  protected override renderSku(sku: GoodsSkuRecord) {
    return (
      <PressArea key={sku.skuid} onPress={() => this.edit(sku)} style={skuStyles.row}>
        <SkuName sku={sku} numberOfLines={Theme.nameLines} />
        <PriceFigure price={sku.pifaPrice} />
        <ZIcon type={GLYPHS.right} size={12} color={Theme.color_default_font} marginLeft={10} />
      </PressArea>
    );
  }
}

const styles = Theme.createStyle({
  head: { ...Theme.commonStyles.info_text, color: Theme.color_secondary },
  // Aligned with the prices, which have arrows at their right.
  priceHead: { marginRight: 22 },
});
