import { expect, it } from 'vitest';
import { flickDirection, pageAfterDrag, pagesAround, type Drag } from './paging';

const SLOW: Drag = { distance: 0, flick: 0, time: 2000 };

it.each<[string, number, Partial<Drag>, number]>([
  ['a slow drag of a third', 4, { distance: 240 }, 4],
  ['a slow drag of more', 4, { distance: 300 }, 5],
  ['the same back', 4, { distance: -300 }, 3],
  ['a short flick', 4, { distance: 60, flick: 1 }, 5],
  ['a flick against the way', 4, { distance: 60, flick: -1 }, 4],
  ['a quick short swipe', 4, { distance: 200, time: 250 }, 5],
  ['more at the end', 9, { distance: 100, flick: 1 }, 9],
  ['more at the beginning', 0, { distance: -5, flick: -1 }, 0],
])('after %s from page %d', (_name, page, drag, expected) => {
  expect(pageAfterDrag(page, 10, 800, { ...SLOW, ...drag })).toBe(expected);
});

it('knows a flick by its last quick step', () => {
  expect(
    [25, 3, -19, -21].reduce<Drag['flick'][]>((marks, step) => [...marks, flickDirection(step, marks.at(-1) ?? 0)], []),
  ).toEqual([1, 1, 1, -1]);
});

it('keeps three pages, fewer at the ends', () => {
  expect([pagesAround(0, 9), pagesAround(4, 9), pagesAround(8, 9)]).toEqual([
    [0, 1],
    [3, 4, 5],
    [7, 8],
  ]);
});
