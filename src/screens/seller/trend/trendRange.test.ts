import { expect, it } from 'vitest';
import * as DateUtils from '@/utils/date/DateUtils';
import { defaultRange, withDate } from './trendRange';

const day = (text: string): Date => DateUtils.parseDate(text);
const range = { startDate: day('2026-11-24'), endDate: day('2026-12-24') };

it.each([
  ['startDate', '2026-12-01', '2026-12-01 2026-12-24'],
  ['startDate', '2026-08-26', '2026-08-26 2026-11-24'],
  ['endDate', '2026-12-10', '2026-11-24 2026-12-10'],
  ['endDate', '2027-03-24', '2026-12-24 2027-03-24'],
] as const)('keeps at most 90 days when the %s becomes %s', (end, date, expected) => {
  const { startDate, endDate } = withDate(range, end, day(date));
  expect([startDate, endDate].map(DateUtils.getDateStr).join(' ')).toBe(expected);
});

it('begins with today and the 30 days before', () => {
  const { startDate, endDate } = defaultRange(day('2027-01-05'));
  expect([startDate, endDate].map(DateUtils.getDateStr)).toEqual(['2026-12-06', '2027-01-05']);
});
