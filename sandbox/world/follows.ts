/*
 * Holds what an account follows in a world: three sets of ids, filled at the start according to
 * the account's scenario. Reads and changes go through `followsOf`, so they share the same sets.
 * The order in which ids were added is the order of following, and `followedIds` reverses it.
 */
import type { Account } from './accounts';
import { allFactories } from './factories/factories';
import { recordFollow } from './history/stallEvents';
import { GOODS_PER_STALL, stallOfGoodsNumber } from './stalls/shelves';
import { allStalls } from './stalls/stalls';
import { areaOf, type World } from './World';

export type Followed = 'goods' | 'stalls' | 'factories';

type Follows = Record<Followed, Set<number>>;

/** The initial number of follows in each scenario. */
const initialCounts: Record<string, Record<Followed, number>> = {
  'buyer-full': { goods: 36, stalls: 14, factories: 5 },
  'buyer-long': { goods: 500, stalls: 120, factories: 40 },
};

const followsOf = areaOf((world: World, { id, scenario }: Account): Follows => {
  const wanted = initialCounts[scenario] ?? { goods: 0, stalls: 0, factories: 0 };
  const throws = world.dice.row('follows', id);
  const stalls = allStalls(world);
  const goods = new Set<number>();
  // A number drawn twice doesn't grow the set, so the loop goes on until enough different goods
  // are in it. Place 3 of stall 1000 is 100003.
  while (goods.size < wanted.goods) goods.add(throws.pick(stalls).sid * 100 + throws.between(1, GOODS_PER_STALL));
  return {
    goods,
    stalls: new Set(throws.some(stalls, wanted.stalls).map(({ sid }) => sid)),
    factories: new Set(throws.some(allFactories(world), wanted.factories).map((factory) => factory.id)),
  };
});

/** The ids of what somebody follows, the latest first. */
export const followedIds = (world: World, user: Account, what: Followed): number[] =>
  [...followsOf(world, user)[what]].toReversed();

export const isFollowed = (world: World, user: Account | undefined, what: Followed, id: number): boolean =>
  user !== undefined && followsOf(world, user)[what].has(Number(id));

export const follow = (world: World, user: Account, what: Followed, ids: readonly number[]): void => {
  const followed = followsOf(world, user)[what];
  // Ids already followed are left out, so they keep their place and record no second event.
  for (const id of ids.map(Number).filter((one) => !followed.has(one))) {
    followed.add(id);
    if (what === 'goods') recordFollow(world, stallOfGoodsNumber(id), id);
    if (what === 'stalls') recordFollow(world, id);
  }
};

export const unfollow = (world: World, user: Account, what: Followed, ids: readonly number[]): void => {
  // Following again later puts the id at the latest end.
  for (const id of ids) followsOf(world, user)[what].delete(Number(id));
};
