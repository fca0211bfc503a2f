import type { Account } from './accounts';
import { areaOf, type World } from './World';

/** When the videos of which goods were watched first, by the phone or by the person. */
const watched = areaOf((_world: World, _who: Account | string) => new Map<number, number>());

export const watchedVideos = (world: World, who: Account | string): ReadonlyMap<number, number> => watched(world, who);

export const recordWatched = (world: World, who: Account | string, gids: Iterable<number>): void => {
  const known = watched(world, who);
  for (const gid of gids) if (!known.has(gid)) known.set(gid, world.clock.now());
};
