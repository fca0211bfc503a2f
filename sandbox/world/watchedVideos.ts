import type { Account } from './accounts';
import { areaOf, type World } from './World';

/** When a phone or a user first watched each goods' video. */
const watched = areaOf((_world: World, _who: Account | string) => new Map<number, number>());

export const watchedVideos = (world: World, who: Account | string): ReadonlyMap<number, number> => watched(world, who);

export const recordWatched = (world: World, who: Account | string, gids: Iterable<number>): void => {
  const known = watched(world, who);
  for (const gid of gids) if (!known.has(gid)) known.set(gid, world.clock.now());
};
