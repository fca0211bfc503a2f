import { chinaNow, chinaTime } from '../../framework/date/ChinaTime';
import type { DateValue } from '../../framework/date/parseDate';

/** The start of the day that lies so many days back, in Unix seconds, as goods lists are asked for it. */
export const getDateBefore = (days: number): number => chinaNow().addDays(-days).startOf('day').unix;

/** A date moved forward, as date and time. */
export const getDateAfter = (days: number, date: DateValue): string =>
  chinaTime(date).addDays(days).format('yyyy-MM-dd hh:mm:ss');
