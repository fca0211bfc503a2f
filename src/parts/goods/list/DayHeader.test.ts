import { expect, it } from 'vitest';
import { dayText } from './DayHeader';

it.each([
  ['2026-05-06', '05月06日'],
  ['2025-05-06', '2025年05月06日'],
  ['2026-5', '5月--日'],
  ['', '--月--日'],
])('%j reads %s', (date, text) => {
  expect(dayText(date, 2026)).toBe(text);
});
