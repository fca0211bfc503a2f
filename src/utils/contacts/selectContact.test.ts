import { expect, it } from 'vitest';
import { plainName, plainNumber } from './selectContact';

it.each([
  ['+86 159-8876-2043', '15988762043'],
  ['0086 15988762043', '15988762043'],
  ['0571-8888 8888', '057188888888'],
])('takes %s for %s', (typed, number) => {
  expect(plainNumber(typed)).toBe(number);
});

it.each([
  ['小满 林', true, '林小满'],
  ['小满 林', false, '小满 林'],
  ['林小满', true, '林小满'],
  ['Anna Maria Rossi', true, 'Anna Maria Rossi'],
])('writes %s (iPhone: %s) as %s', (name, isIphone, written) => {
  expect(plainName(name, isIphone)).toBe(written);
});
