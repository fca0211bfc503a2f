import type { GoodsShareLog } from '../../src/framework/api/records/shareLog';
import { accountOfScenario, type Account } from './accounts';
import { GOODS_PER_STALL } from './goods/goods';
import { allStalls } from './stalls/stalls';
import { area, type World } from './World';

/** A goods that somebody uploaded to a shop, shared or downloaded. Upload records and stall charts read these. */
export interface ShareLog {
  id: number;
  userId: number;
  gid: number;
  channel: number;
  type: GoodsShareLog['type'];
  /** Unix seconds. */
  time: number;
}

export const UPLOAD = 1;

/** How much the people with a story have uploaded when the world begins, and to where. */
const stories: Record<string, number> = { 'buyer-full': 64, 'buyer-long': 300 };
const channels = [101, 101, 101, 103, 109, 108, 115];

const HOURS_BETWEEN = 7;

const begin = (world: World, scenario: string, uploads: number): ShareLog[] => {
  const userId = accountOfScenario(world, scenario)?.id ?? 0;
  const throws = world.dice.row('uploads', userId);
  const stalls = allStalls(world);
  const now = world.clock.now();
  return Array.from({ length: uploads }, (_, index) => ({
    id: userId * 10000 + uploads - index,
    userId,
    gid: throws.pick(stalls).sid * 100 + throws.between(1, GOODS_PER_STALL),
    channel: throws.pick(channels),
    type: UPLOAD,
    time: now - index * HOURS_BETWEEN * 3600 - throws.between(600, 3600),
  }));
};

/** The latest of each person first. */
export const shareLogs = area((world) =>
  Object.entries(stories).flatMap(([scenario, uploads]) => begin(world, scenario, uploads)),
);

export const noteShared = (world: World, user: Account, shared: Pick<ShareLog, 'gid' | 'channel' | 'type'>): void => {
  const logs = shareLogs(world);
  const id = Math.max(0, ...logs.map((log) => log.id)) + 1;
  logs.unshift({ ...shared, id, userId: user.id, time: world.clock.now() });
};
