import { memo } from 'react';
import { Text, View } from 'react-native';
import { CheckBox } from '@/components/form/CheckBox';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { ShopFlagStatus } from '@/components/shop/ShopFlagStatus';
import * as Theme from '@/components/theme/Theme';
import type { CartShop } from '@/framework/api/records/cart';
import { EShopService } from '@/framework/config/enums/goods';
import { openShop } from '@/parts/shop/openShop';
import { checkIsShowReturnRate } from '@/utils/shop/checkIsShowReturnRate';
import { getNoReturnLabel } from '@/utils/shop/getNoReturnLabel';
import { tickValid } from '../lines/cartLists';

interface Props {
  shop: CartShop;
}

const returnTipOf = (shop: CartShop): string | undefined => {
  const noReturnLabel = getNoReturnLabel(shop);
  if (noReturnLabel) return noReturnLabel;
  const isShown = checkIsShowReturnRate(shop.returnableRate, shop.cartInfos[0]?.siteID ?? 0);
  return isShown ? `接受${shop.returnableRate}%退货率` : undefined;
};

const isSelectAll = ({ cartInfos }: CartShop): boolean => cartInfos.every(({ selected }) => selected);

/** Of the lines, only whether all are ticked shows here. */
const showsSame = ({ shop }: Props, { shop: next }: Props): boolean =>
  isSelectAll(shop) === isSelectAll(next) &&
  (Object.keys(next) as (keyof CartShop)[]).every((field) => field === 'cartInfos' || shop[field] === next[field]);

/** Heads the lines of a stall. */
export const CartShopGroup = memo(function CartShopGroup({ shop }: Props) {
  const { shopID, shopName, marketName, floorName, dangKouNo, serviceNum } = shop;
  const location = [marketName, floorName, dangKouNo].filter(Boolean).join(' ');
  const isChecked = isSelectAll(shop);
  const isPaused = (serviceNum ?? []).map(String).includes(String(EShopService.PAUSE_BUSINESS));
  const returnTip = returnTipOf(shop);

  const onCheck = (): void => tickValid(!isChecked, (line) => line.shopID === shopID);
  const caption = {
    is_flagship: shop.isFlagship,
    is_gold: shop.isGold,
    vip_level: shop.vipLevel,
    service_num: serviceNum?.join(','),
    is_cross_site: shop.isCrossSite,
  };
  const goShopDetail = (): void => openShop({ ...caption, shop_id: shopID, shop_name: shopName }, { id: shopID });

  return (
    <View style={styles.group}>
      <View style={styles.head}>
        <CheckBox checked={isChecked} aria-label={`选择${shopName || ''}的全部商品`} onChange={onCheck} />
        <PressArea role="link" onPress={goShopDetail} style={styles.stall}>
          <ZIcon type={GLYPHS.stall} size={16} color={Theme.color_base_} />
          <Text numberOfLines={1} style={styles.name}>
            {[location && `[${location}]`, shopName].filter(Boolean).join(' ')}
          </Text>
        </PressArea>
        <ShopFlagStatus size={14} shopCaption={caption} />
      </View>
      {(isPaused || returnTip) && (
        <View style={styles.tips}>
          {isPaused && <Text style={styles.paused}>休业中</Text>}
          {returnTip && <Text style={styles.tip}>{returnTip}</Text>}
        </View>
      )}
    </View>
  );
}, showsSame);

const styles = Theme.createStyle({
  group: { marginTop: 8, backgroundColor: Theme.color_background },
  head: { flexDirection: 'row', alignItems: 'center', height: 44, paddingLeft: 6, paddingRight: 16 },
  stall: {
    flexDirection: 'row',
    flexShrink: 1,
    alignItems: 'center',
    alignSelf: 'stretch',
    paddingLeft: 6,
    paddingRight: 6,
  },
  name: { ...Theme.commonStyles.desc_title_bold, flexShrink: 1, marginLeft: 8 },
  tips: { flexDirection: 'row', alignItems: 'center', height: 18, paddingLeft: 44 },
  tip: { fontSize: 11, lineHeight: 16, color: Theme.color_secondary },
  paused: {
    marginRight: 6,
    paddingHorizontal: 4,
    borderRadius: 3,
    fontSize: 10,
    lineHeight: 15,
    color: Theme.color_background,
    backgroundColor: Theme.color_grey,
  },
});
