import { fillShelf, goodsOfStall, type Goods } from '../goods/goods';
import { clearGoodsOrder } from '../goods/goodsOrder';
import { later } from '../schedule';
import type { World } from '../World';
import type { Stall } from './stalls';
import { taobaoSyncOf } from './taobaoSync';

/** Seconds until the goods of a Taobao shop are there. */
const SYNC = 10;

/** "y=x*0.8" and "y=x-10" are what buyers pay for a Taobao price. Other rules read it from the goods. */
const wholesalePrice = ({ price, pricePifa }: Goods, formula: string): number => {
  const [, sign, amount] = /^y=x([*-])([\d.]+)$/.exec(formula) ?? [];
  if (!sign) return pricePifa;
  return Math.max(1, Math.round(sign === '*' ? price * Number(amount) : price - Number(amount)));
};

const sync = (world: World, stall: Stall): void => {
  const { syn_disable, item_shop_url, price_formula } = taobaoSyncOf(world, stall);
  if (syn_disable !== 0 || !item_shop_url || goodsOfStall(world, stall).length > 0) return;
  const created = world.clock.now();
  const unseen = { created, delisted: undefined, sold: 0, viewed: 0, isOnSale: true, isPinned: false };
  fillShelf(world, stall, (goods) => ({
    ...goods,
    ...unseen,
    isInShowcase: false,
    pricePifa: wholesalePrice(goods, price_formula),
  }));
  clearGoodsOrder(world);
};

/** Brings the goods of the Taobao shop that an empty stall is synced with since `approved`. */
export const beginSync = (world: World, stall: Stall, approved: number): void =>
  later(world, SYNC, () => sync(world, stall), approved);
