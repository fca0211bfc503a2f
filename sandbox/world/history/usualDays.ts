/*
 * Simulates what customers do at a stall on an ordinary day: visits, follows and uploads.
 * `usualDayOf` first rules out stalls and days without customers, then draws the day once and
 * keeps it, so that later calls see the same events. The number of visitors sets the scale for the
 * other two kinds of events. `historyOf` adds the recorded events to these.
 */
import type { GoodsShareLog } from '@/framework/api/records/shareLog';
import { beginOf } from '../Clock';
import type { Throws } from '../dice';
import { goodsOfStall, type Goods } from '../goods/goods';
import { typeOfChannel, type ShareLog } from '../shareLogs';
import { goodsCountOf } from '../stalls/shelves';
import type { Stall } from '../stalls/stalls';
import { shopsOf } from '../uploadTools';
import { areaOf, type World } from '../World';
import { customers, visitorsOn } from './customers';
import type { Follow, Visit } from './stallEvents';

/** Somebody uploaded, shared or downloaded a goods of the stall. */
export interface GoodsShare extends Pick<ShareLog, 'id' | 'gid' | 'channel' | 'shop' | 'time'> {
  type: GoodsShareLog['type'];
  /** Empty for people without a login. */
  userName: string;
}

/**
 * Covers the whole day, so today's lists can hold times still to come. Callers leave those out
 * themselves.
 */
export interface Day {
  visits: Visit[];
  follows: Follow[];
  shares: GoodsShare[];
}

const HOUR = 3600;

/** The share of each upload channel in percent. */
const channelShares: [channel: number, share: number][] = [
  [101, 35],
  [103, 21],
  [109, 15],
  [201, 10],
  [112, 7],
  [102, 4],
  [114, 3],
  [115, 2],
  [108, 2],
  [301, 1],
];
/**
 * Each channel appears as often as its percentage, so a plain pick is weighted: 101 fills 35 of
 * the 100 places. Shares must be whole numbers.
 */
const channels = channelShares.flatMap(([channel, share]) => Array.from({ length: share }, () => channel));

/** Some goods are popular with everybody, most with a few. */
const pickLiked = (goods: readonly Goods[], throws: Throws): Goods | undefined =>
  goods[Math.floor(throws.chance() ** 2 * goods.length)];

const usualDay = (world: World, stall: Stall, day: number): Day => {
  const throws = world.dice.row('history', stall.sid, day);
  const opening = beginOf(day) + 7 * HOUR;
  // Events fall between 7:00 and 23:00.
  const at = (): number => opening + throws.between(0, 16 * HOUR);
  const visitors = Math.round(visitorsOn(stall, day) * (0.75 + throws.chance() * 0.5));
  // Makes a number of events in proportion to the visitors, varied by up to a quarter either way.
  // With 100 visitors, a share of 0.14 and a throw of 0.5, the factor is 1 and 14 events result.
  const several = <Deed>(share: number, make: () => Deed): Deed[] =>
    Array.from({ length: Math.round(visitors * share * (0.75 + throws.chance() * 0.5)) }, make);

  // Only goods on the shelf at opening time can be followed or uploaded on that day.
  const goods = goodsOfStall(world, stall).filter(
    ({ created, delisted = Infinity }) => created < opening && delisted > opening,
  );
  const people = customers(world);
  // `pickLiked` squares its throw, so 0.5 among 40 goods gives index 10 and early goods are taken
  // more often. With no goods on the shelf it returns undefined, which `flatMap` drops.
  const taken = several(0.14, () => pickLiked(goods, throws)).flatMap((one) => one ?? []);
  return {
    visits: Array.from({ length: visitors }, (_, index) => ({
      time: at(),
      who: `${day}.${index}`,
      isAdvertised: throws.chance() < 0.2,
    })),
    follows: several(0.05, () => ({
      time: at(),
      gid: throws.chance() < 0.8 ? pickLiked(goods, throws)?.gid : undefined,
    })),
    shares: taken.map(({ gid }, index): GoodsShare => {
      const channel = throws.pick(channels);
      // One in twenty has no login, and so neither a shop nor a name.
      const person = throws.chance() < 0.95 ? throws.pick(people) : undefined;
      // The id stays unique while a day number has at most five digits and a day fewer than 1000
      // shares: sid 12, day 20000 and index 3 give 1220000003.
      return {
        id: (stall.sid * 10 ** 5 + day) * 1000 + index,
        gid,
        channel,
        type: typeOfChannel(channel),
        shop: person && channel < 200 ? throws.pick(shopsOf(person)) : undefined,
        time: at(),
        userName: person?.nick ?? '',
      };
    }),
  };
};

const days = areaOf((_world, _stall: Stall) => new Map<number, Day>());

/**
 * One object shared by all empty days, so its lists must not be changed.
 */
const nothing: Day = { visits: [], follows: [], shares: [] };

/** The simulated events of a stall on one day, created on first use. A stall without goods has no customers. */
export const usualDayOf = (world: World, stall: Stall, day: number): Day => {
  // The day on which a stall was created stays empty too, unless it was created exactly as that
  // day began.
  if (!stall.ownerId || beginOf(day) < stall.created || goodsCountOf(stall.sid) === 0) return nothing;
  const known = days(world, stall).get(day) ?? usualDay(world, stall, day);
  days(world, stall).set(day, known);
  return known;
};
