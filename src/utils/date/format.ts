import dayjs from 'dayjs';
import { parseDate, type DateValue } from '../../framework/date/parseDate';

const tokens: Record<string, string> = { yyyy: 'YYYY', MM: 'MM', dd: 'DD', hh: 'HH', mm: 'mm', ss: 'ss' };

/** Writes a date by a pattern such as "yyyy-MM-dd hh:mm:ss", on a 24-hour clock; an empty text without a valid date. */
export const format = (date: DateValue, pattern: string): string => {
  const day = dayjs(parseDate(date));
  return day.isValid() ? pattern.replace(/yyyy|MM|dd|hh|mm|ss/g, (token) => day.format(tokens[token])) : '';
};

export const getDateStr = (date: DateValue): string => format(date, 'yyyy-MM-dd');

export const getDateTimeStr = (date: DateValue): string => format(date, 'yyyy-MM-dd hh:mm:ss');

/** A date inside a sentence or a small box. */
export const dateFormatter = getDateStr;
