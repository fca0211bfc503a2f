/*
 * Remembers the stalls each person has bought from. `recordOrder` finds them in the pieces of an
 * order and passes them to `recordBought`; sets absorb repeated purchases.
 */
import { GOOD_TYPE_ALIAS } from '@/framework/config/enums/orderStatus';
import type { Order } from '../trade/Order';
import { area, type World } from '../World';

/** The stalls that each person has bought from. */
const bought = area(() => new Map<number, Set<number>>());

export const boughtStalls = (world: World, userId: number): ReadonlySet<number> =>
  bought(world).get(userId) ?? new Set();

export const recordBought = (world: World, userId: number, sids: readonly number[]): void => {
  // Builds a new set, so one handed out earlier doesn't change.
  bought(world).set(userId, new Set([...boughtStalls(world, userId), ...sids]));
};

/** For an order that has been paid. */
export const recordOrder = (world: World, { buyer, parcels }: Order): void => {
  // Wares of other kinds add no stall.
  const wares = parcels.flatMap(({ pieces }) => pieces).map(({ ware }) => ware);
  recordBought(
    world,
    buyer.id,
    wares.flatMap((ware) => (ware.kind === GOOD_TYPE_ALIAS.good ? ware.goods.stall.sid : [])),
  );
};
