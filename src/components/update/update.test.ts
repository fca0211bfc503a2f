import { expect, it } from 'vitest';
import { isVersionOOD } from './isVersionOOD';
import { pointsOf } from './pointsOf';

it.each([
  ['v6.6.62', '6.6.63', true],
  ['6.6.62', 'V6.7', true],
  ['v6.6.62', 'v6.6.62', false],
  ['6.6.62', '6.6.61', false],
  ['6.6.62', '6.6.62.1', false],
  ['6.10.0', '6.9.9', false],
])('%s beside %s: older is %s', (current, latest, isOlder) => {
  expect(isVersionOOD(current, latest)).toBe(isOlder);
});

it('cuts a description into its points', () => {
  expect(pointsOf('1、进货车更快 2.修复问题')).toEqual(['进货车更快', '修复问题']);
  expect([undefined, null].flatMap(pointsOf)).toEqual([]);
});
