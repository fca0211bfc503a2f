import { expect, it } from 'vitest';
import { smoothPath } from '@/components/chart/smoothPath';
import { daysBefore, dayLabelsOf } from './daysOf';
import { formatCount } from './formatCount';
import { toShares } from './toShares';
import { toTrends } from './uploadChannelTrendProvider';
import { ChinaTime, chinaTime } from '@/framework/date/ChinaTime';

const uploads = (date: number, ...totals: [channel: number, total: number][]) => ({
  date,
  items: totals.map(([channel, total]) => ({ channel, total })),
});

it('counts the days before today, across the end of a year', () => {
  const { from, to } = daysBefore(7, chinaTime('2027-01-03 00:05'));
  expect(dayLabelsOf(from, to)).toEqual(['12-27', '12-28', '12-29', '12-30', '12-31', '01-01', '01-02']);
});

it.each([
  [
    'three equal ones',
    [
      [101, 5],
      [102, 5],
      [103, 5],
    ],
    [33.4, 33.3, 33.3],
  ],
  ['one', [[101, 7]], [100]],
  ['none', [[101, 0]], []],
] as const)('shares out 100 per cent among %s', (_name, totals, percents) => {
  expect(
    toShares([uploads(20261201, ...(totals as never as [number, number][]))]).map(({ percent }) => percent),
  ).toEqual(percents);
});

it('keeps seven channels and puts the others together with those that have no name', () => {
  const channels = [101, 102, 103, 104, 105, 106, 107, 108, 109, 9999];
  const shares = toShares([
    uploads(20261201, ...channels.map((channel, place): [number, number] => [channel, 100 - place])),
  ]);
  expect(shares).toHaveLength(8);
  expect(shares.at(-1)).toMatchObject({ name: '其他', value: 93 + 92 + 91 });
  expect(shares.reduce((sum, { percent }) => sum + percent, 0)).toBeCloseTo(100);
});

it('gives every channel a figure for every day, and loses no unknown one', () => {
  const days = dayLabelsOf(ChinaTime.of(2026, 11, 1).toDate(), ChinaTime.of(2026, 11, 3).toDate());
  const trends = toTrends([uploads(20261201, [101, 2], [9998, 1], [9999, 4]), uploads(20261203, [101, 1])], days);
  expect(trends.map(({ name, items, total }) => [name, items.map(({ value }) => value), total])).toEqual([
    ['其他', [5, 0, 0], 5],
    ['淘宝', [2, 0, 1], 3],
  ]);
});

it.each([
  [9999, '9999'],
  [10_000, '1.0w'],
  [12_345, '1.2w'],
  [19_999, '2.0w'],
])('writes %d as %s', (count, text) => expect(formatCount(count)).toBe(text));

it('draws a line that never swings beyond its points', () => {
  const heights = [0, 0, 100, 0, 0, 50];
  const path = smoothPath(heights.map((y, x) => ({ x: 10 * x, y })));
  const drawn = [...path.matchAll(/,(-?[\d.]+)/g)].map(([, y]) => Number(y));
  expect(Math.min(...drawn)).toBe(0);
  expect(Math.max(...drawn)).toBe(100);
});
