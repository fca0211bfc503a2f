import { expect, it } from 'vitest';
import type { Fen, Yuan } from '@/framework/api/records/money';
import { formatPrice } from '../common/formatPrice';
import { parsePrice } from '../common/parsePrice';
import { shareOf, toFen, toYuan } from './fen';

it.each([
  [0.29, 29],
  ['0.29', 29],
  [1.005, 101],
  [-1.005, -101],
  [19.99, 1999],
  [1234567.89, 123456789],
  [1e-7, 0],
  ['待定', 0],
  [undefined, 0],
  [Infinity, 0],
])('%j yuan are %d fen', (yuan, fen) => {
  expect(toFen(yuan)).toBe(fen);
});

it('adds up prices without losing a cent', () => {
  const prices = [0.1, 0.2, 4.35, 1.1];
  expect(toYuan(prices.reduce((sum, price) => sum + toFen(price) * 3, 0))).toBe(17.25);
});

it.each([
  [35, 0.7, 1, 25],
  [2999, 0.6, 100, 18],
  [10000, 0.6, 100, 60],
  [1005, 10, 100, 101],
  [-35, 0.7, 1, -25],
])('takes of %d fen the share %d / %d', (fen, part, whole, share) => {
  expect(shareOf(fen, part, whole)).toBe(share);
});

it.each([
  [[12.3], '12.30'],
  [['12.5元起'], '12.50'],
  [['abc'], '0.00'],
  [[null], '0.00'],
  [[NaN, true], '￥0.00'],
  [[0, true], '￥0.00'],
  [[-3, true], '-￥3.00'],
  [[-3], '-3.00'],
  [[5, 0], '5'],
  [[2.5, 0, true], '￥3'],
  [[1.005], '1.01'],
  [[8.345, 2], '8.35'],
] as [Parameters<typeof formatPrice>, string][])('formatPrice(%j) is %s', (input, text) => {
  expect(formatPrice(...input)).toBe(text);
});

it.each([
  [1999, 19.99],
  ['1999', 19.99],
  ['abc', 0],
])('%j fen are %d yuan', (fen, yuan) => {
  expect(parsePrice(fen)).toBe(yuan);
});

/** For the compiler only. */
export const mixedUp = (fen: Fen, yuan: Yuan) => [
  toYuan(fen),
  toFen(yuan),
  formatPrice(yuan),
  // @ts-expect-error these are yuan already
  toYuan(yuan),
  // @ts-expect-error these are fen already
  toFen(fen),
  // @ts-expect-error a hundred times too much
  formatPrice(fen),
];
