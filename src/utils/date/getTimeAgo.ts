import { parseDate, type DateValue } from '@/framework/date/parseDate';
import { serverTime } from '@/framework/date/serverTime';
import { getDateStr } from './format';

const MINUTE = 60;
const HOUR = 3600;
const DAY = 86_400;

/**
 * How long ago something was, from its Unix seconds; its date if that is over a week ago. `createdAt` replaces a
 * missing time.
 */
export const getTimeAgo = (unixSeconds: DateValue, createdAt?: string): string => {
  const time = parseDate(unixSeconds).getTime();
  if (Number.isNaN(time)) return createdAt ?? '';
  const seconds = (serverTime() - time) / 1000;
  if (seconds < MINUTE) return '刚刚';
  if (seconds < HOUR) return `${Math.floor(seconds / MINUTE)}分钟前`;
  if (seconds < DAY) return `${Math.floor(seconds / HOUR)}小时前`;
  if (seconds < 7 * DAY) return `${Math.floor(seconds / DAY)}天前`;
  return getDateStr(parseDate(time));
};
