import { expect, it } from 'vitest';
import { toBars, code128, patterns } from './code128';

it('has a different symbol for every value', () => {
  expect(new Set(patterns).size).toBe(107);
  const widths = patterns.map((pattern) => Array.from(pattern, Number).reduce((sum, width) => sum + width, 0));
  expect(widths).toEqual([...Array<number>(106).fill(11), 13]);
});

it('encodes letters and digits with their checksum', () => {
  expect(code128('PJJ123C')).toEqual([104, 48, 42, 42, 17, 18, 19, 35, 55, 106]);
  expect(toBars(code128('A') ?? []).slice(0, 4)).toEqual([
    { x: 0, width: 2 },
    { x: 3, width: 1 },
    { x: 6, width: 1 },
    { x: 11, width: 1 },
  ]);
  expect([code128(''), code128('提货')]).toEqual([undefined, undefined]);
});
