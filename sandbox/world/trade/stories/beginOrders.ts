import type { Account } from '../../accounts';
import { areaOf, type World } from '../../World';
import { after, paid, received, sent } from './events';
import { everyState } from './everyState';
import { placeOldOrder, type Plot } from './oldOrders';

const DAY = 86400;
const LONG = 300;

/** The orders of a long-standing buyer, most of them received long ago. */
const manyOrders = (count = LONG): Plot[] =>
  Array.from({ length: count }, (_, index) => ({
    age: 600 + index * 0.8 * DAY,
    lines: (index % 4) + 1,
    each: (index % 3) + 1,
    tell: index < 4 ? after(paid) : index < 12 ? after(paid, sent) : after(paid, sent, received),
  }));

const stories: Record<string, () => readonly Plot[]> = {
  'buyer-full': () => everyState,
  'buyer-long': () => manyOrders(),
};

/** For benchmarks: an even longer list. */
export const orderMore = (world: World, buyer: Account, count: number): void => {
  for (const [turn, plot] of manyOrders(count).entries()) placeOldOrder(world, buyer, plot, turn);
};

/** Creates a buyer's initial orders, by scenario. */
export const beginOrders = areaOf((world: World, buyer: Account): void => {
  const plots = stories[buyer.scenario]?.() ?? [];
  for (const [turn, plot] of plots.entries()) placeOldOrder(world, buyer, plot, turn);
});
