import type { PointsLevel, PointsLogEntry } from '@/framework/api/records/points';
import { dayOf } from '../Clock';
import type { Stall } from '../stalls/stalls';
import { areaOf, type World } from '../World';

const HIGHEST_LEVEL = 20;

/** From 100 points on, each level takes 100 more than the one before. */
export const levels: readonly PointsLevel[] = Array.from({ length: HIGHEST_LEVEL + 1 }, (_, level) => ({
  level,
  upgradePoints: 50 * level * (level + 1),
}));

/** The tasks that earn points, each with a daily limit. */
export const tasks = {
  sign: { max: 1, everyPoints: 5, type: 7 },
  shareShop: { max: 2, everyPoints: 5, type: 5 },
  shareGoods: { max: 5, everyPoints: 2, type: 5 },
} as const;
export type Task = keyof typeof tasks;

type LogType = PointsLogEntry['log']['type'];

/** One change, with what was bought for it. */
export interface PointsChange {
  id: number;
  time: number;
  type: LogType;
  /** Below 0 where the stall has spent them. */
  points: number;
  task?: Task;
  slot?: { name: string; coverUrl: string; days: number };
  gift?: { name: string; coverUrl: string; count: number; code: number };
}

interface PointsAccount {
  /** The latest first. */
  changes: PointsChange[];
}

/** A stall's points are the sum of its changes. */
export const pointsAccountOf = areaOf((_world: World, _stall: Stall): PointsAccount => ({ changes: [] }));

const sumOf = (changes: readonly PointsChange[], isMeant: (change: PointsChange) => boolean): number =>
  changes.filter(isMeant).reduce((sum, { points }) => sum + points, 0);

const levelAt = (earned: number): number => levels.findLast(({ upgradePoints }) => upgradePoints <= earned)?.level ?? 0;

export const standingOf = (world: World, stall: Stall): { level: number; earned: number; current: number } => {
  const { changes } = pointsAccountOf(world, stall);
  const earned = sumOf(changes, ({ points }) => points > 0);
  return { level: levelAt(earned), earned, current: sumOf(changes, () => true) };
};

const LEVEL_BONUS = 20;

export const changePoints = (
  world: World,
  stall: Stall,
  change: Omit<PointsChange, 'id' | 'time'>,
  time = world.clock.now(),
): void => {
  const { changes } = pointsAccountOf(world, stall);
  const { level } = standingOf(world, stall);
  changes.unshift({ ...change, id: stall.sid * 10000 + changes.length + 1, time });
  const hasRisen = change.type !== 6 && standingOf(world, stall).level > level;
  if (hasRisen) changePoints(world, stall, { type: 3, points: LEVEL_BONUS }, time);
};

export const doneToday = (world: World, stall: Stall, task: Task, time = world.clock.now()): number =>
  pointsAccountOf(world, stall).changes.filter((change) => change.task === task && dayOf(change.time) === dayOf(time))
    .length;

/** Adds and returns the points for a task; none above the daily limit. */
export const doTask = (world: World, stall: Stall, task: Task, time = world.clock.now()): number => {
  const { max, everyPoints, type } = tasks[task];
  if (doneToday(world, stall, task, time) >= max) return 0;
  changePoints(world, stall, { type, points: everyPoints, task }, time);
  return everyPoints;
};
