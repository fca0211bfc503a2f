import { Text, View } from 'react-native';
import { SafeStateScreen, type ScreenProps } from '../../../components/base/SafeStateScreen';
import { PressArea } from '../../../components/form/PressArea';
import { GLYPHS } from '../../../components/icon/GLYPHS';
import { ZIcon } from '../../../components/icon/ZIcon';
import * as Theme from '../../../components/theme/Theme';
import { Navigator } from '../../../framework/navigation/Navigator';
import { PriceFigure } from '../../../parts/goods/PriceFigure';
import { toastFailure } from '../../../utils/common/toastFailure';
import type { GoodsSkuRecord } from '../routes';
import { SkuName } from './SkuName';
import { SkuPage } from './SkuPage';
import { loadSkus } from './skuStock';

interface State {
  skus?: GoodsSkuRecord[];
  hasFailed: boolean;
}

/** The wholesale price of each colour and size of a goods. */
export default class ShopPriceModifyScreen extends SafeStateScreen<ScreenProps<'ROUTES_SHOP_PRICE_MODIFY'>, State> {
  override state: State = { hasFailed: false };

  private gid = Number(this.navigationParams.gid);

  override componentDidMount(): void {
    this.hearChanges('goods', (_told, isBack) => isBack && this.initData(), this.initData());
  }

  /** Prices that are shown already stay until the new ones are there. */
  private initData = async (): Promise<void> => {
    try {
      const skus = await loadSkus(this.navigationParams.gidUnique ?? '');
      this.setStateSafely({ skus, hasFailed: false });
    } catch (error) {
      if (this.unmount) return;
      this.setStateSafely({ hasFailed: true });
      toastFailure(error, '获取商品sku信息失败');
    }
  };

  private reload = (): Promise<void> => {
    this.setStateSafely({ skus: undefined, hasFailed: false });
    return this.initData();
  };

  private edit = (sku: GoodsSkuRecord): void => {
    const { item_pic_url = '' } = this.navigationParams;
    Navigator.to('ROUTES_SHOP_SET_PRICE', { type: 'single', gid: this.gid, sku, item_pic_url });
  };

  private editAll = (): void => {
    const { skus = [] } = this.state;
    Navigator.to('ROUTES_SHOP_SET_PRICE', { gid: this.gid, skus });
  };

  override render() {
    const { skus, hasFailed } = this.state;
    const { item_pic_url, title } = this.navigationParams;
    return (
      <SkuPage
        headerTitle="销售价格"
        picture={item_pic_url}
        title={title}
        skuCount={skus?.length}
        hasFailed={hasFailed}
        onReload={this.reload}
        onBatch={this.editAll}
      >
        <View style={styles.row}>
          <Text style={styles.head}>属性</Text>
          <Text style={[styles.head, styles.priceHead]}>拿货价</Text>
        </View>
        {skus?.map((sku) => (
          <PressArea key={sku.skuid} onPress={() => this.edit(sku)} style={styles.row}>
            <SkuName sku={sku} numberOfLines={Theme.nameLines} />
            <PriceFigure price={sku.pifaPrice} />
            <ZIcon type={GLYPHS.right} size={12} color={Theme.color_default_font} marginLeft={10} />
          </PressArea>
        ))}
      </SkuPage>
    );
  }
}

const styles = Theme.createStyle({
  row: {
    ...Theme.borderStyle.border_bottom_shallow,
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginLeft: 16,
    paddingRight: 16,
  },
  head: { ...Theme.commonStyles.info_text, color: Theme.color_secondary },
  // Above the prices, beside which the arrows stand.
  priceHead: { marginRight: 22 },
});
