import { expect, test } from 'vitest';
import usedColor from './usedColor';

test('the navigation library sees how solid a colour is, and gets one for its shadow', () => {
  expect(['transparent', 'rgba(255, 255, 255, 0.2)', 'white'].map((name) => usedColor(name).alpha())).toEqual([
    0, 0.2, 1,
  ]);
  expect(String(usedColor('#102030').alpha(0.3))).toBe('rgba(16,32,48,0.3)');
});
