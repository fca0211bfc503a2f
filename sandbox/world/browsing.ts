/*
 * Remembers which goods each account looked at. The history is made up on first use, for some
 * scenarios only, and afterwards recording and clearing put a new array in place of the old one.
 * An array that was read earlier therefore doesn't change.
 */
import type { Account } from './accounts';
import { dayOf } from './Clock';
import { GOODS_PER_STALL } from './stalls/shelves';
import { allStalls } from './stalls/stalls';
import { areaOf, type World } from './World';

/** A goods that somebody looked at; on one day it counts once. */
export interface BrowseEntry {
  id: number;
  /**
   * The stall's number times 100 plus a place on its shelf: place 7 of stall 501 is 50107.
   */
  gid: number;
  /** Unix seconds. */
  time: number;
}

const DAY = 86400;

/** The number of goods in each scenario's initial history. */
const stories: Record<string, number> = { 'buyer-full': 45, 'buyer-long': 300 };

const begin = (world: World, { id, scenario }: Account): BrowseEntry[] => {
  const throws = world.dice.row('browsing', id);
  const stalls = allStalls(world);
  const now = world.clock.now();
  // Eight entries fall on each day, a minute apart: index 17 lies 2 days and 17 minutes back.
  // Other scenarios get length 0.
  return Array.from({ length: stories[scenario] ?? 0 }, (_, index) => ({
    id: id * 10000 + index + 1,
    gid: throws.pick(stalls).sid * 100 + throws.between(1, GOODS_PER_STALL),
    time: now - Math.floor(index / 8) * DAY - index * 60,
  }));
};

/**
 * The object around the array is what stays in the area, so that `entries` can be replaced.
 */
const histories = areaOf((world: World, user: Account) => ({ entries: begin(world, user) }));

/** The latest first. */
export const browseHistory = (world: World, user: Account): BrowseEntry[] => histories(world, user).entries;

export const recordBrowsed = (world: World, user: Account, gid: number): void => {
  const history = browseHistory(world, user);
  const time = world.clock.now();
  // Only an entry for the same goods on the same day in China gives way to the new one.
  const others = history.filter((entry) => entry.gid !== gid || dayOf(entry.time) !== dayOf(time));
  // In an empty history, account 100001 starts with 1000010001.
  const id = Math.max(user.id * 10000, ...history.map((entry) => entry.id)) + 1;
  histories(world, user).entries = [{ id, gid, time }, ...others];
};

/** Without ids the whole history is cleared. */
export const clearBrowsed = (world: World, user: Account, ids?: readonly string[]): void => {
  const history = histories(world, user);
  history.entries = ids ? history.entries.filter(({ id }) => !ids.includes(String(id))) : [];
};
