import { accountOfScenario, type Account } from '../accounts';
import type { Goods } from '../goods/goods';
import { areaOf, type World } from '../World';

/** Busy buyers have liked some videos before the world begins. */
const busy = ['buyer-full', 'buyer-long'];
const SHARE = 0.12;

/** The ids of those who like a goods' video, as far as they are known by name. */
const fansOf = areaOf((world: World, { gid }: Goods) => {
  const buyers = busy.flatMap((scenario) => accountOfScenario(world, scenario) ?? []);
  return new Set(buyers.map(({ id }) => id).filter((id) => world.dice.chance('video like', gid, id) < SHARE));
});

export const isVideoLiked = (world: World, goods: Goods, user: Account | undefined): boolean =>
  user !== undefined && fansOf(world, goods).has(user.id);

export const likeVideo = (world: World, goods: Goods, user: Account): void => void fansOf(world, goods).add(user.id);

export const unlikeVideo = (world: World, goods: Goods, user: Account): void =>
  void fansOf(world, goods).delete(user.id);

export const videoLikesOf = (world: World, goods: Goods): number =>
  Math.floor(world.dice.chance('video likes', goods.gid) ** 4 * 24000) + fansOf(world, goods).size;
