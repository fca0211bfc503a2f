import { chinaTime } from '../../framework/date/ChinaTime';
import type { DateValue } from '../../framework/date/parseDate';

const DAY = 86_400;

/** How many days lie between two dates, by the calendar: 23:00 and 01:00 of the next day are one day apart. */
export const getDayCount = (start: DateValue, end: DateValue): number => {
  const [from, to] = [start, end].map((date) => chinaTime(date).startOf('day').unix);
  return Math.abs(to! - from!) / DAY;
};
