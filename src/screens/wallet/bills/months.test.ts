import { expect, it } from 'vitest';
import { dayText, monthOf } from './months';
import { chinaTime } from '@/framework/date/ChinaTime';

it.each([
  ['2026-01-05', '本月', '1-5'],
  ['2025-12-31', '2025-12', '2025-12-31'],
])('files %s under %s', (day, month, text) => {
  const now = chinaTime('2026-01-20');
  expect([monthOf(chinaTime(day), now).name, dayText(chinaTime(day), now)]).toEqual([month, text]);
  expect(monthOf(chinaTime('2026-01-05'), chinaTime('2026-03-01')).name).toBe('1月');
});

it('keeps a bill without a day', () => {
  expect([monthOf(chinaTime('')).name, dayText(chinaTime(''))]).toEqual(['日期不详', '']);
});
