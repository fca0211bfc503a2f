import type { Account } from '../../accounts';
import { areaOf, type World } from '../../World';
import { after, paid, received, sent } from './events';
import { everyState } from './everyState';
import { placeOldOrder, type Plot } from './oldOrders';

const DAY = 86400;
const LONG = 300;

/** A buyer of many years: most of it has long arrived. */
const manyOrders = (): Plot[] =>
  Array.from({ length: LONG }, (_, place) => ({
    age: 600 + place * 0.8 * DAY,
    lines: (place % 4) + 1,
    each: (place % 3) + 1,
    tell: place < 4 ? after(paid) : place < 12 ? after(paid, sent) : after(paid, sent, received),
  }));

const stories: Record<string, () => readonly Plot[]> = { 'buyer-full': () => everyState, 'buyer-long': manyOrders };

/** What people with a story have ordered before the world begins. */
export const beginOrders = areaOf((world: World, buyer: Account): void => {
  const plots = stories[buyer.scenario]?.() ?? [];
  for (const [turn, plot] of plots.entries()) placeOldOrder(world, buyer, plot, turn);
});
