/*
 * Changes goods in place and empties the cached sort orders after a new pin or price, since a
 * cached list would keep the old order.
 */
import type { Goods } from './goods';
import { clearGoodsOrder } from './goodsOrder';
import { sellAll, setLinePrice, skuLines } from './skuLines';
import type { World } from '../World';

/** Puts a goods on or off sale. */
export const setOnSale = (world: World, goods: Goods, isOnSale: boolean): void => {
  // Leaves the cached orders alone: none sorts by isOnSale, and searchGoods tests it after
  // sorting.
  Object.assign(goods, { isOnSale, delisted: isOnSale ? undefined : world.clock.now() });
  if (isOnSale) sellAll(world, goods);
};

export const setPinned = (world: World, goods: Goods, isPinned: boolean): void => {
  goods.isPinned = isPinned;
  clearGoodsOrder(world);
};

/** Lists show the lowest price of a goods. */
export const setPifaPrice = (world: World, goods: Goods, skuid: number, pifaPrice: number): void => {
  const lines = skuLines(world, goods);
  for (const line of lines) if (line.skuid === skuid) setLinePrice(line, pifaPrice);
  // With lines at 30, 45 and 50, raising the first to 60 gives 45.
  goods.pricePifa = Math.min(...lines.map((line) => line.pifaPrice));
  clearGoodsOrder(world);
};
