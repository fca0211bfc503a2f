import type { CartLine, CartSku } from '@/framework/api/records/cart';
import type { SkuLine } from '@/framework/api/records/goods';
import type { CartEntry } from '../../world/cart';
import { goodsPicture } from '../../world/goods/goodsPictures';
import { isOutOfStock } from '../../world/goods/outOfStock';
import { findSku, skuLines } from '../../world/goods/skuLines';
import { toFen } from '../../world/prices';
import type { World } from '../../world/World';
import { flag } from './flag';

const cartSku = (sku: SkuLine): CartSku => ({
  color: sku.color,
  size: sku.size,
  count: sku.num,
  sourcePrice: toFen(sku.originalPrice),
  discountPrice: toFen(sku.pifaPrice),
  image: sku.pic,
  supplyChain: sku.supplyChain,
});

/** The app looks up the price of a tier itself: `skuPrice` is the plain wholesale price. */
export const cartLine = (world: World, { id, goods, color, size, count, spm = '' }: CartEntry): CartLine => {
  const sku = findSku(world, goods, color, size);
  return {
    id,
    goodsID: goods.gid,
    siteID: goods.stall.zdid,
    shopID: goods.stall.sid,
    marketID: goods.stall.market.id,
    title: goods.title,
    code: goods.itemNo,
    img: goodsPicture(goods, color),
    color,
    size,
    count,
    skuPrice: toFen(sku?.pifaPrice ?? goods.pricePifa),
    status: flag(goods.isOnSale),
    isOutOfStock: !sku || isOutOfStock(world, goods, sku),
    tags: goods.tags.join(','),
    hotLevel: goods.hotLevel,
    isAvailable: flag(goods.isAvailable),
    skus: skuLines(world, goods).map(cartSku),
    spm,
  };
};
