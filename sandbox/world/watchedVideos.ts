import type { Account } from './accounts';
import { area, type World } from './World';

/** The goods whose videos were watched, by the phone or by the person. */
const watched = area(() => new Map<string | number, Set<number>>());

export const watchedVideos = (world: World, who: Account | string): ReadonlySet<number> =>
  watched(world).get(typeof who === 'string' ? who : who.id) ?? new Set();

export const noteWatched = (world: World, who: Account | string, gids: Iterable<number>): void => {
  const key = typeof who === 'string' ? who : who.id;
  watched(world).set(key, new Set([...watchedVideos(world, who), ...gids]));
};
