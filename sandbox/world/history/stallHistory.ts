import { accountById } from '../accounts';
import { dayOf } from '../Clock';
import { findGoods } from '../goods/goods';
import { shareLogs, UPLOAD } from '../shareLogs';
import type { Stall } from '../stalls/stalls';
import { ordersAt } from '../trade/stories/stallOrders';
import type { World } from '../World';
import { eventsAt } from './stallEvents';
import { usualDayOf, type GoodsShare } from './usualDays';

/** What happened at a stall on one day. */
export interface StallDay {
  day: number;
  visits: number;
  advertVisits: number;
  followedGoods: number;
  followedStall: number;
  orders: number;
  shares: GoodsShare[];
}

const hasHappened =
  (now: number) =>
  ({ time }: { time: number }): boolean =>
    time <= now;

const isOn =
  (day: number) =>
  ({ time }: { time: number }): boolean =>
    dayOf(time) === day;

/** Uploads of the stall's goods by users who can sign in. */
const recordedShares = (world: World, stall: Stall): GoodsShare[] =>
  shareLogs(world)
    .filter(({ gid }) => findGoods(world, gid)?.stall === stall)
    .map(({ userId, ...log }) => ({ ...log, userName: accountById(world, userId)?.nick ?? '' }));

/** The uploads of the stall's goods by day, the latest first. */
const sharesByDay = (world: World, stall: Stall): ((day: number) => GoodsShare[]) => {
  const here = recordedShares(world, stall);
  const now = world.clock.now();
  return (day) =>
    [...usualDayOf(world, stall, day).shares.filter(hasHappened(now)), ...here.filter(isOn(day))].toSorted(
      (one, other) => other.time - one.time,
    );
};

/**
 * The visits, follows, uploads and orders of a stall, day by day until now. All charts, lists and counters of a stall's
 * owner are based on this.
 */
export const historyOf = (world: World, stall: Stall, from: number, to: number): StallDay[] => {
  const now = world.clock.now();
  const last = Math.min(to, dayOf(now));
  const shares = sharesByDay(world, stall);
  const { visits: came, follows: followed } = eventsAt(world, stall);
  const orders = ordersAt(world, stall);

  return Array.from({ length: Math.max(0, last - from + 1) }, (_, index) => {
    const day = from + index;
    const usual = usualDayOf(world, stall, day);
    const visits = [...usual.visits.filter(hasHappened(now)), ...[...came.values()].filter(isOn(day))];
    const follows = [...usual.follows.filter(hasHappened(now)), ...followed.filter(isOn(day))];
    return {
      day,
      visits: visits.length,
      advertVisits: visits.filter(({ isAdvertised }) => isAdvertised).length,
      followedGoods: follows.filter(({ gid }) => gid).length,
      followedStall: follows.filter(({ gid }) => !gid).length,
      orders: orders.filter(({ payTime }) => dayOf(payTime) === day).length,
      shares: shares(day),
    };
  });
};

export const uploadsIn = ({ shares }: Pick<StallDay, 'shares'>): number =>
  shares.filter(({ type }) => type === UPLOAD).length;

/** For those who ask about uploads only. */
export const countUploads = (world: World, stall: Stall, days: number): number => {
  const today = dayOf(world.clock.now());
  const shares = sharesByDay(world, stall);
  return Array.from({ length: days }, (_, ago) => uploadsIn({ shares: shares(today - ago - 1) })).reduce(
    (sum, uploads) => sum + uploads,
    0,
  );
};
