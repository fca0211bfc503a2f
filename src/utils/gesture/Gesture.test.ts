import { expect, it } from 'vitest';
import { checkGestureAngelIsOutOfTarget, getDegreeByTan } from './Gesture';

it.each([
  [{ vx: 10, vy: 2 }, undefined, false],
  [{ vx: -10, vy: 2 }, undefined, false],
  [{ vx: 10, vy: -4 }, undefined, true],
  [{ vx: 10, vy: 4 }, 30, false],
  [{ vx: 10, vy: 0 }, undefined, true],
  [undefined, undefined, true],
])('%j is too steep beyond %j degrees: %j', (gesture, limit, isOut) => {
  expect(checkGestureAngelIsOutOfTarget(gesture, limit)).toBe(isOut);
  expect([getDegreeByTan(1), getDegreeByTan(-1)]).toEqual([45, -45]);
});
