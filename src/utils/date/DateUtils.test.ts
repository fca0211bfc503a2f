import { beforeEach, expect, it, vi } from 'vitest';
import * as DateUtils from './DateUtils';

const NOW = new Date('2026-12-20T14:32:08+08:00');

beforeEach(() => void vi.useFakeTimers({ now: NOW, toFake: ['Date'] }));

it.each([
  ['Unix seconds', NOW.getTime() / 1000],
  ['Unix seconds as text', String(NOW.getTime() / 1000)],
  ['milliseconds', NOW.getTime()],
  ['date and time', '2026-12-20 14:32:08'],
  ['an ISO time', NOW.toISOString()],
  ['a date', NOW],
])('reads %s', (_form, value) => {
  expect(DateUtils.getDateTimeStr(DateUtils.parseDate(value))).toBe('2026-12-20 14:32:08');
});

it('reads a day without its time', () => {
  expect(DateUtils.getDateTimeStr(DateUtils.parseDate('20261220'))).toBe('2026-12-20 00:00:00');
  expect(DateUtils.getDateTimeStr(DateUtils.parseDate('2026-12-20'))).toBe('2026-12-20 00:00:00');
});

it.each([undefined, null, '', 0, '0', '待定', 'NaN'])('shows nothing for %j', (value) => {
  expect(DateUtils.parseDate(value).getTime()).toBeNaN();
  expect(DateUtils.getDateStr(value)).toBe('');
  expect(DateUtils.getUnixString(value)).toBe('');
});

it('writes by a pattern, with the hours of a whole day', () => {
  expect(DateUtils.format(NOW, 'yyyy年MM月dd日')).toBe('2026年12月20日');
  expect(DateUtils.format(NOW, 'MM-dd hh:mm')).toBe('12-20 14:32');
  expect(DateUtils.format('2026-01-02', 'yyyyMMdd')).toBe('20260102');
});

it('moves across the ends of months and years', () => {
  expect(DateUtils.getDateBefore(30)).toBe(Date.parse('2026-11-20T00:00:00+08:00') / 1000);
  expect(DateUtils.getDateAfter(12, NOW).slice(0, 10)).toBe('2027-01-01');
  expect(DateUtils.getDayCount('2026-12-31 23:00:00', '2027-01-01 01:00:00')).toBe(1);
  expect(DateUtils.getDayCount('2027-01-30', '2026-12-31')).toBe(30);
});

it.each([
  [9 * 86_400 + 12 * 3600 + 59, '9天12小时'],
  [86_400 + 59, '1天'],
  [1745, '29分钟5秒'],
  [60, '1分钟'],
  [9.7, '9秒'],
  [0, '0秒'],
  [-5, '0秒'],
])('writes a span of %d seconds as %s', (span, text) => {
  expect(DateUtils.getTimeSpanStr(span)).toBe(text);
});

it.each([
  [30, '刚刚'],
  [90, '1分钟前'],
  [7200, '2小时前'],
  [3 * 86_400, '3天前'],
  [10 * 86_400, '2026-12-10'],
])('tells how long ago %d seconds were', (age, text) => {
  expect(DateUtils.getTimeAgo(NOW.getTime() / 1000 - age, '')).toBe(text);
  expect(DateUtils.getTimeAgo(0, '2026-12-10')).toBe('2026-12-10');
});
