import type { SkuLine } from '../../../src/framework/api/records/goods';
import type { StockStatus } from '../../../src/framework/api/records/stock';
import { goodsOfStall, type Goods } from '../goods/goods';
import { skuLines } from '../goods/skuLines';
import type { Stall } from './stalls';
import { areaOf, type World } from '../World';

/** Pieces of one colour and size that dropship teams want from a stall. */
export interface StockLine {
  id: string;
  goods: Goods;
  sku: SkuLine;
  count: number;
  status: StockStatus;
}

const statuses: StockStatus[] = [2, 2, 2, 6, 6, 4, 4, 10, 8];

/** Only stalls that somebody runs here have any when the world begins. */
export const stockLinesOf = areaOf((world: World, stall: Stall): StockLine[] => {
  if (!stall.ownerId) return [];
  const throws = world.dice.row('stock', stall.sid);
  return goodsOfStall(world, stall)
    .filter(({ isOnSale }) => isOnSale)
    .flatMap((goods) =>
      throws.some(skuLines(world, goods), throws.between(1, 3)).map((sku) => ({
        id: `st${sku.skuid}`,
        goods,
        sku,
        count: throws.between(1, 6),
        status: throws.pick(statuses),
      })),
    );
});
