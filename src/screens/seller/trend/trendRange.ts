import { chinaNow, chinaTime } from '../../../framework/date/ChinaTime';
import * as DateUtils from '../../../utils/date/DateUtils';

export interface TrendRange {
  startDate: Date;
  endDate: Date;
}

const MOST = 90;

const moved = (date: Date, days: number): Date => chinaTime(date).addDays(days).toDate();

export const firstRange = (now = chinaNow().toDate()): TrendRange => ({ startDate: moved(now, -30), endDate: now });

/** The range with another end. The other one follows where they would lie more than 90 days apart. */
export const withDate = ({ startDate, endDate }: TrendRange, end: keyof TrendRange, date: Date): TrendRange => {
  if (end === 'startDate')
    return {
      startDate: date,
      endDate: DateUtils.getDayCount(date, endDate) > MOST ? moved(date, MOST) : endDate,
    };
  return {
    startDate: DateUtils.getDayCount(startDate, date) > MOST ? moved(date, -MOST) : startDate,
    endDate: date,
  };
};
