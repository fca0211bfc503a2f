import { parseDate, type DateValue } from '@/framework/date/parseDate';

/** Unix seconds as text; empty without a valid date. */
export const getUnixString = (date: DateValue): string => {
  const time = parseDate(date).getTime();
  return Number.isNaN(time) ? '' : String(Math.floor(time / 1000));
};
