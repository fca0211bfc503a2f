import type { ShopDetail } from '@/utils/shop/ShopDetail';
import { showCard, type CardFoot } from './card/showCard';
import { isOwnStall } from './isOwnStall';
import { locationInCity } from './locationInCity';
import { finishShopShare } from './rewards';

/** Shows a stall's card over the screen, to be saved or shared as a picture. */
export const showShopCard = (shop: ShopDetail, foot?: CardFoot): void => {
  const { shop_id = 0, shop_name = '', main_cate_name = '', phone = '', qq, wechat, shop_mobile_url } = shop;
  showCard({
    card: {
      name: shop_name,
      mainBusiness: main_cate_name.split(',').join(' '),
      facts: [
        ['地址', [locationInCity(shop)]],
        ['电话', phone.split('/')],
        ['Q Q', [qq]],
        ['微信', [wechat]],
      ],
      link: shop_mobile_url,
      hint: '用手机Tavo货源APP扫描上面二维码，关注店铺',
    },
    hasPoints: isOwnStall(shop_id),
    withCode: true,
    foot,
    onOutcome: finishShopShare(shop_id),
  });
};
