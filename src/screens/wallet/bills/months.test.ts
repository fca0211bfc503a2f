import dayjs from 'dayjs';
import { expect, it } from 'vitest';
import { dayText, monthOf } from './months';

it.each([
  ['2026-01-05', '本月', '1-5'],
  ['2025-12-31', '2025-12', '2025-12-31'],
])('files %s under %s', (day, month, text) => {
  const now = dayjs('2026-01-20');
  expect([monthOf(dayjs(day), now).name, dayText(dayjs(day), now)]).toEqual([month, text]);
  expect(monthOf(dayjs('2026-01-05'), dayjs('2026-03-01')).name).toBe('1月');
});

it('keeps a bill without a day', () => {
  expect([monthOf(dayjs('')).name, dayText(dayjs(''))]).toEqual(['日期不详', '']);
});
