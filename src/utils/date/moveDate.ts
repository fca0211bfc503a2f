import { chinaNow, chinaTime } from '@/framework/date/ChinaTime';
import type { DateValue } from '@/framework/date/parseDate';

/** The start of the day `days` days ago, in Unix seconds, for requests of goods lists. */
export const getDateBefore = (days: number): number => chinaNow().addDays(-days).startOf('day').unix;

/** A date moved forward, as date and time. */
export const getDateAfter = (days: number, date: DateValue): string =>
  chinaTime(date).addDays(days).format('yyyy-MM-dd hh:mm:ss');
