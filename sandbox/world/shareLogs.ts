import type { GoodsShareLog } from '@/framework/api/records/shareLog';
import { accountOfScenario, type Account } from './accounts';
import { GOODS_PER_STALL } from './stalls/shelves';
import { allStalls } from './stalls/stalls';
import { shopsOf } from './uploadTools';
import { area, type World } from './World';

/** A goods that somebody uploaded to a shop, shared or downloaded. Upload records and stall charts read these. */
export interface ShareLog {
  id: number;
  userId: number;
  gid: number;
  channel: number;
  type: GoodsShareLog['type'];
  /** The user's shop on the platform that an upload went to. */
  shop?: string;
  /** Unix seconds. */
  time: number;
}

export const UPLOAD = 1;

/** The initial number of uploads in each scenario, and their channels. */
const stories: Record<string, number> = { 'buyer-full': 64, 'buyer-long': 300 };
const channels = [101, 101, 101, 103, 109, 108, 115, 112, 201, 202, 301];

/** Shop platforms, people, and the phone itself have numbers of their own. */
export const typeOfChannel = (channel: number): GoodsShareLog['type'] => {
  if (channel < 200) return UPLOAD;
  return channel < 300 ? 2 : 3;
};

const HOURS_BETWEEN = 7;

const begin = (world: World, scenario: string, uploads: number): ShareLog[] => {
  const user = accountOfScenario(world, scenario);
  const userId = user?.id ?? 0;
  const throws = world.dice.row('uploads', userId);
  const stalls = allStalls(world);
  const now = world.clock.now();
  return Array.from({ length: uploads }, (_, index) => {
    const channel = throws.pick(channels);
    return {
      id: userId * 10000 + uploads - index,
      userId,
      gid: throws.pick(stalls).sid * 100 + throws.between(1, GOODS_PER_STALL),
      channel,
      type: typeOfChannel(channel),
      shop: user && channel < 200 ? throws.pick(shopsOf(user)) : undefined,
      time: now - index * HOURS_BETWEEN * 3600 - throws.between(600, 3600),
    };
  });
};

/** The latest of each person first. */
export const shareLogs = area((world) =>
  Object.entries(stories).flatMap(([scenario, uploads]) => begin(world, scenario, uploads)),
);

export const recordShared = (
  world: World,
  user: Account,
  shared: Pick<ShareLog, 'gid' | 'channel' | 'type' | 'shop'>,
): void => {
  const logs = shareLogs(world);
  const id = Math.max(0, ...logs.map((log) => log.id)) + 1;
  logs.unshift({ ...shared, id, userId: user.id, time: world.clock.now() });
};
