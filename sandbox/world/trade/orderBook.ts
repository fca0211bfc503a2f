import type { Account } from '../accounts';
import { area, type World } from '../World';
import type { Order, Parcel } from './Order';

const FIRST_ID = 9000001;

/** The latest first. */
const orders = area((): Order[] => []);
const ids = area(() => ({ next: FIRST_ID }));

/** Orders, packages, pieces and applications share one row of numbers. */
export const nextId = (world: World): string => {
  const id = ids(world).next;
  ids(world).next += 1;
  return String(id);
};

export const enterOrder = (world: World, order: Order): void => {
  orders(world).unshift(order);
};

export const ordersOf = (world: World, buyer: Account): Order[] =>
  orders(world).filter((order) => order.buyer === buyer);

export const findOrder = (world: World, buyer: Account, id: string | undefined): Order | undefined =>
  ordersOf(world, buyer).find((order) => order.id === String(id));

export const findParcel = (
  world: World,
  buyer: Account,
  id: string | undefined,
): { order: Order; parcel: Parcel } | undefined => {
  for (const order of ordersOf(world, buyer)) {
    const parcel = order.parcels.find((one) => one.id === String(id));
    if (parcel) return { order, parcel };
  }
  return undefined;
};
