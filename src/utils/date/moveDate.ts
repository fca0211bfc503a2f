import dayjs from 'dayjs';
import { parseDate, type DateValue } from '../../framework/date/parseDate';
import { getDateTimeStr } from './format';

/** The start of the day that lies so many days back, in Unix seconds, as goods lists are asked for it. */
export const getDateBefore = (days: number): number => dayjs().startOf('day').subtract(days, 'day').unix();

/** A date moved forward, as date and time. */
export const getDateAfter = (days: number, date: DateValue): string =>
  getDateTimeStr(dayjs(parseDate(date)).add(days, 'day').toDate());
