import type { Account } from './accounts';
import { areaOf, type World } from './World';

/** The goods whose videos were watched, by the phone or by the person. */
const watched = areaOf((_world: World, _who: Account | string) => new Set<number>());

export const watchedVideos = (world: World, who: Account | string): ReadonlySet<number> => watched(world, who);

export const noteWatched = (world: World, who: Account | string, gids: Iterable<number>): void => {
  for (const gid of gids) watched(world, who).add(gid);
};
