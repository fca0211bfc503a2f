import { area, type World } from '../World';

/** The stalls that each person has bought from. */
const bought = area(() => new Map<number, Set<number>>());

export const boughtStalls = (world: World, userId: number): ReadonlySet<number> =>
  bought(world).get(userId) ?? new Set();

export const recordBought = (world: World, userId: number, sids: readonly number[]): void => {
  bought(world).set(userId, new Set([...boughtStalls(world, userId), ...sids]));
};
