import { chinaTime } from '@/framework/date/ChinaTime';
import type { DateValue } from '@/framework/date/parseDate';

const DAY = 86_400;

/** The number of calendar days between two dates: 23:00 and 01:00 of the next day are one day apart. */
export const getDayCount = (start: DateValue, end: DateValue): number => {
  const [from, to] = [start, end].map((date) => chinaTime(date).startOf('day').unix);
  return Math.abs(to! - from!) / DAY;
};
