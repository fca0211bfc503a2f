import { expect, it } from 'vitest';
import { isHorizontalSwipe, stripOffset, swipeTarget } from './sideSwipe';

const width = 375;

it.each([
  ['recommended', -0.4, 0, 'stall'],
  ['recommended', -0.2, 0, 'recommended'],
  ['recommended', -0.1, -0.9, 'stall'],
  ['recommended', -0.1, 0.9, 'recommended'],
  ['recommended', 0.3, 0, 'recommended'],
  ['recommended', 0.4, 0, 'followed'],
  ['followed', -0.4, 0, 'recommended'],
  ['followed', 0.4, 0, 'followed'],
] as const)('from %s over %d of the width at speed %d leads to %s', (tab, way, vx, target) => {
  expect(swipeTarget({ tab, dx: way * width, vx, width })).toBe(target);
});

it('ignores taps and vertical swipes', () => {
  expect([
    isHorizontalSwipe({ dx: 6, dy: 0 }),
    isHorizontalSwipe({ dx: 30, dy: 0 }),
    isHorizontalSwipe({ dx: 30, dy: 20 }),
  ]).toEqual([false, true, false]);
});

it('follows the finger only towards the other tab', () => {
  expect([stripOffset('recommended', -50), stripOffset('recommended', 50), stripOffset('followed', 50)]).toEqual([
    0, 50, 0,
  ]);
});
