import { chinaTime } from '@/framework/date/ChinaTime';
import type { DateValue } from '@/framework/date/parseDate';

/** Formats a date in China's time by a pattern such as "yyyy-MM-dd hh:mm:ss"; an empty text without a valid date. */
export const format = (date: DateValue, pattern: string): string => chinaTime(date).format(pattern);

export const getDateStr = (date: DateValue): string => format(date, 'yyyy-MM-dd');

export const getDateTimeStr = (date: DateValue): string => format(date, 'yyyy-MM-dd hh:mm:ss');

/** A date for a sentence or a small box. */
export const dateFormatter = getDateStr;
