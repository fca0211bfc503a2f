import { accountById } from '../accounts';
import { dayOf } from '../Clock';
import { findGoods } from '../goods/goods';
import { shareLogs, UPLOAD } from '../shareLogs';
import type { Stall } from '../stalls/stalls';
import { ordersAt } from '../trade/stories/stallOrders';
import type { World } from '../World';
import { deedsAt } from './deeds';
import { usualDayOf, type Taking } from './usualDays';

/** What happened at a stall on one day. */
export interface StallDay {
  day: number;
  visits: number;
  advertVisits: number;
  followedGoods: number;
  followedStall: number;
  orders: number;
  takings: Taking[];
}

const hasHappened =
  (now: number) =>
  ({ time }: { time: number }): boolean =>
    time <= now;

const isOn =
  (day: number) =>
  ({ time }: { time: number }): boolean =>
    dayOf(time) === day;

/** Those among the sandbox's own people who took goods of the stall. */
const takingsHere = (world: World, stall: Stall): Taking[] =>
  shareLogs(world)
    .filter(({ gid }) => findGoods(world, gid)?.stall === stall)
    .map(({ userId, ...log }) => ({ ...log, userName: accountById(world, userId)?.nick ?? '' }));

/** Who took goods of the stall on each day, the latest first. */
const takingsOn = (world: World, stall: Stall): ((day: number) => Taking[]) => {
  const here = takingsHere(world, stall);
  const now = world.clock.now();
  return (day) =>
    [...usualDayOf(world, stall, day).takings.filter(hasHappened(now)), ...here.filter(isOn(day))].toSorted(
      (one, other) => other.time - one.time,
    );
};

/**
 * Who came to a stall, what they followed, took to their shops and ordered, day by day and as far as it has happened.
 * Every chart, list and counter of a stall's owner is counted from this.
 */
export const historyOf = (world: World, stall: Stall, from: number, to: number): StallDay[] => {
  const now = world.clock.now();
  const last = Math.min(to, dayOf(now));
  const takings = takingsOn(world, stall);
  const { visits: came, follows: followed } = deedsAt(world, stall);
  const orders = ordersAt(world, stall);

  return Array.from({ length: Math.max(0, last - from + 1) }, (_, place) => {
    const day = from + place;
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
      takings: takings(day),
    };
  });
};

export const uploadsIn = ({ takings }: Pick<StallDay, 'takings'>): number =>
  takings.filter(({ type }) => type === UPLOAD).length;

/** For those who ask about uploads only. */
export const countUploads = (world: World, stall: Stall, days: number): number => {
  const today = dayOf(world.clock.now());
  const takings = takingsOn(world, stall);
  return Array.from({ length: days }, (_, ago) => uploadsIn({ takings: takings(today - ago - 1) })).reduce(
    (sum, uploads) => sum + uploads,
    0,
  );
};
