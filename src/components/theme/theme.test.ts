/*
 * Checks `alpha` and `insetsOf` with plain values, without rendering anything.
 */
import { expect, it } from 'vitest';
import { alpha } from './alpha';
import { insetsOf } from './insets';

// 0.08 × 255 = 20.4, rounded to 20, is 14 in hexadecimal. The last case shows that an opacity
// already in the colour is replaced.
it.each([
  ['#D9152B', 1, '#D9152BFF'],
  ['#D9152B', 0.08, '#D9152B14'],
  ['#16181D80', 0, '#16181D00'],
])('%s at %d', (colour, opacity, expected) => {
  expect(alpha(colour, opacity)).toBe(expected);
});

// Only a bottom inset above 0 on iOS counts as a notch; a browser's insets are ignored.
it.each([
  ['iPhone with a notch', { os: 'ios', safeArea: { top: 59, bottom: 34 } }, [59, 34, true]],
  ['other iPhone', { os: 'ios', safeArea: { top: 20, bottom: 0 } }, [20, 0, false]],
  ['Android', { os: 'android', safeArea: { top: 24, bottom: 48 } }, [24, 48, false]],
  ['Android that keeps silent', { os: 'android', statusBarHeight: 24 }, [24, 0, false]],
  ['browser', { os: 'web', safeArea: { top: 9, bottom: 9 } }, [0, 0, false]],
])('insets of an %s', (_name, device, expected) => {
  const { top, bottom, hasNotch } = insetsOf(device);
  expect([top, bottom, hasNotch]).toEqual(expected);
});
