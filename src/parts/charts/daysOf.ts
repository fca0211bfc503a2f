import * as DateUtils from '../../utils/date/DateUtils';

/** Every day from one to another, both included. */
export const daysOf = (from: Date, to: Date): Date[] => {
  const days: Date[] = [];
  const day = new Date(from.getFullYear(), from.getMonth(), from.getDate());
  for (; day <= to; day.setDate(day.getDate() + 1)) days.push(new Date(day));
  return days;
};

/** The `count` days before today. */
export const daysBefore = (count: number, now = new Date()): { from: Date; to: Date } => {
  const ago = (days: number): Date => {
    const day = new Date(now);
    day.setDate(day.getDate() - days);
    return day;
  };
  return { from: ago(count), to: ago(1) };
};

/** "MM-dd" of a date that a server wrote in any way. */
export const dayLabel = (date: unknown): string => DateUtils.format(DateUtils.parseDate(date as string), 'MM-dd');

/** 20261224 */
export const dayNumber = (day: Date): number => Number(DateUtils.format(day, 'yyyyMMdd'));
