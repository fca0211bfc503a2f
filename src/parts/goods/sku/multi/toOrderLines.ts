import type { CartGoods, ConfirmGoods } from '@/framework/api/records/cart';
import { toYuan } from '@/utils/money/fen';
import type { SkuGoods } from '../SkuGoods';
import { skuPrice } from '../skuPrice';
import type { ChosenSku } from './chosenSkus';

export const toCartGoods = ({ gid, spm = '' }: SkuGoods, lines: readonly ChosenSku[]): CartGoods[] =>
  lines.map((line) => ({
    goodsID: gid ?? 0,
    count: line.count,
    color: line.color,
    size: line.size,
    price: toYuan(skuPrice(line, line.count)),
    skuImg: line.img_url,
    spm,
  }));

/** Lists and joined texts give the same result. */
const joined = (values: unknown): string => String(values ?? '');

export const toConfirmGoods = (goods: SkuGoods, lines: readonly ChosenSku[]): ConfirmGoods[] =>
  lines.map((line) => {
    const price = skuPrice(line, line.count);
    return {
      goodsID: goods.gid ?? 0,
      status: goods.is_show ?? 0,
      siteID: goods.zdid ?? 0,
      color: line.color,
      size: line.size,
      count: line.count,
      skuPrice: price,
      wholesalePrices: price,
      img: line.img_url || goods.item_pic_url || '',
      title: goods.item_title ?? '',
      shopID: goods.sid ?? 0,
      shopName: goods.shop_name,
      marketID: goods.shop_market_id ?? 0,
      serviceNum: joined(goods.shop_service_num).split(','),
      hotLevel: goods.hot_level ?? 0,
      isAvailable: goods.is_available ?? 0,
      tags: joined(goods.tags),
    };
  });
