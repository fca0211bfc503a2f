import { expect, it } from 'vitest';
import { plainNumber } from './selectContact';

it.each([
  ['+86 159-8876-2043', '15988762043'],
  ['0086 15988762043', '15988762043'],
  ['0571-8888 8888', '057188888888'],
])('takes %s for %s', (typed, number) => {
  expect(plainNumber(typed)).toBe(number);
});
