import { EGoodsTag } from '@/framework/config/enums/goods';
import type { Account } from './accounts';
import type { CartItem } from './cart';
import { goodsOfSite, type Goods } from './goods/goods';
import { isOutOfStock } from './goods/outOfStock';
import { skuLines } from './goods/skuLines';
import { groupBy } from './groupBy';
import { SUPPLY_CHAIN } from './stalls/services';
import type { World } from './World';

const isServed = ({ stall: { dropship } }: Goods): boolean => dropship.isExists && !dropship.isOutOfService;

const isOrderable = (goods: Goods): boolean =>
  goods.isOnSale && isServed(goods) && !goods.tags.includes(EGoodsTag.PRESELL);

/** The n-th colour and size that is in stock, or out of it. */
const itemFor = (world: World, goods: Goods, count: number, { turn = 0, isShort = false } = {}): CartItem[] => {
  const lines = skuLines(world, goods).filter((line) => isOutOfStock(world, goods, line) === isShort);
  const line = lines[turn % lines.length];
  return line ? [{ goods, color: line.color, size: line.size, count }] : [];
};

/** Stops as soon as it has enough: creating the colours and sizes of a whole site is slow. */
const firstOf = (goods: readonly Goods[], count: number, fits: (one: Goods) => boolean): Goods[] => {
  const found: Goods[] = [];
  for (const one of goods) {
    if (found.length === count) break;
    if (fits(one)) found.push(one);
  }
  return found;
};

/** Goods of the first matching stalls, `ofEach` from each. */
const fromStalls = (goods: readonly Goods[], stalls: number, ofEach: number): Goods[] => {
  const byStall = groupBy(goods, ({ stall }) => stall);
  return [...byStall.values()].slice(0, stalls).flatMap((shelf) => shelf.slice(0, ofEach));
};

/**
 * A cart with every case: a discount, two colours of one goods, price tiers, and each reason why a line can't be
 * ordered.
 */
const everyKind = (world: World): CartItem[] => {
  const goods = goodsOfSite(world, 42);
  const orderable = goods.filter(isOrderable);
  const onSale = goods.filter(({ isOnSale }) => isOnSale);
  const items = (chosen: readonly Goods[], count: number, areShort = false): CartItem[] =>
    chosen.flatMap((one) => itemFor(world, one, count, { isShort: areShort }));

  const [best] = orderable.filter(({ stall, hotLevel }) => stall.discount > 0 && stall.isFlagship && hotLevel === 8);
  const ofOthers = orderable.filter(({ stall }) => stall !== best?.stall && stall.vipLevel > 0);
  const isShort = (one: Goods): boolean => skuLines(world, one).some((line) => isOutOfStock(world, one, line));
  const tiered = goodsOfSite(world, 48).filter((one) => isOrderable(one) && one.stall.services.includes(SUPPLY_CHAIN));
  return [
    ...(best ? [...itemFor(world, best, 3), ...itemFor(world, best, 2, { turn: 5 })] : []),
    ...fromStalls(ofOthers, 3, 2).flatMap((one, turn) => itemFor(world, one, (turn % 4) + 1, { turn })),
    ...items(firstOf(orderable, 2, isShort), 2, true),
    ...items(onSale.filter((one) => isServed(one) && one.tags.includes(EGoodsTag.PRESELL)).slice(0, 2), 1),
    ...items(goods.filter(({ isOnSale }) => !isOnSale).slice(0, 1), 1),
    ...items(onSale.filter((one) => !isServed(one)).slice(0, 1), 4),
    ...fromStalls(tiered, 2, 2).flatMap((one, index) => itemFor(world, one, index * 8 + 1)),
    ...items(goodsOfSite(world, 52).filter(isOrderable).slice(0, 1), 6),
  ];
};

/** More lines than an order may have. */
const longCart = (world: World): CartItem[] =>
  fromStalls(goodsOfSite(world, 42), 40, 3).flatMap((goods, index) => itemFor(world, goods, (index % 9) + 1));

const stories: Record<string, (world: World) => CartItem[]> = {
  'buyer-full': everyKind,
  'buyer-long': longCart,
  'buyer-pickup': everyKind,
};

/** The initial cart of each scenario, the latest first. */
export const createFirstCart = (world: World, { scenario }: Account): CartItem[] => stories[scenario]?.(world) ?? [];
