import { area, type World } from '../World';
import type { Order } from './Order';

const FIRST_ID = 9000001;

/** What has been ordered so far. `orderBook` also knows what people ordered before the world began. */
export const savedOrders = area((): Order[] => []);

const ids = area(() => ({ next: FIRST_ID }));

/** Orders, packages, pieces and applications share one sequence of ids. */
export const nextId = (world: World): string => {
  const id = ids(world).next;
  ids(world).next += 1;
  return String(id);
};
