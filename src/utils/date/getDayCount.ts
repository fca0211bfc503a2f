import dayjs from 'dayjs';
import { parseDate, type DateValue } from '../../framework/date/parseDate';

/** How many days lie between two dates, by the calendar: 23:00 and 01:00 of the next day are one day apart. */
export const getDayCount = (start: DateValue, end: DateValue): number => {
  const [from, to] = [start, end].map((date) => dayjs(parseDate(date)).startOf('day'));
  return Math.abs(to!.diff(from, 'day'));
};
