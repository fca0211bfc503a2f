/*
 * Checks barWidths: weights 10 and 20 with a gap of 3 share 97, giving 33 and 64.
 */
import { expect, it } from 'vitest';
import { barWidths } from './barWidths';

it.each([
  [40, 3, [40]],
  [[40], 3, [40]],
  [[10, 20], 3, [33, 64]],
  [[1, 1, 1], 0, [34, 33, 33]],
  [Array<number>(40).fill(1), 3, [0]],
])('%j with gaps of %i', (weights, span, widths) => {
  expect(barWidths(weights, span)).toEqual(widths);
});
