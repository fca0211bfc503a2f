import type { CartGoods, ConfirmGoods } from '../../../../framework/api/records/cart';
import { toYuan } from '../../../../utils/money/fen';
import type { SkuGoods } from '../SkuGoods';
import { skuPrice } from '../skuPrice';
import type { ChosenSku } from './chosenSkus';

export const toCartGoods = ({ gid, spm = '' }: SkuGoods, lines: readonly ChosenSku[]): CartGoods[] =>
  lines.map((line) => ({
    goodsID: Number(gid),
    count: line.count,
    color: line.color,
    size: line.size,
    price: toYuan(skuPrice(line, line.count)),
    skuImg: line.img_url,
    spm,
  }));

/** Lists and joined texts read the same. */
const joined = (values: unknown): string => String(values ?? '');

export const toConfirmGoods = (goods: SkuGoods, lines: readonly ChosenSku[]): ConfirmGoods[] =>
  lines.map((line) => {
    const price = skuPrice(line, line.count);
    return {
      goodsID: goods.gid ?? '',
      status: goods.is_show ?? 0,
      siteID: goods.zdid ?? '',
      color: line.color,
      size: line.size,
      count: line.count,
      skuPrice: price,
      wholesalePrices: price,
      img: line.img_url || goods.item_pic_url || '',
      title: goods.item_title ?? '',
      shopID: joined(goods.sid),
      shopName: goods.shop_name,
      marketID: joined(goods.shop_market_id),
      serviceNum: joined(goods.shop_service_num).split(','),
      hotLevel: goods.hot_level ?? 0,
      isAvailable: goods.is_available ?? 0,
      tags: joined(goods.tags),
    };
  });
