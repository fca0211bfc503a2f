import dayjs, { type Dayjs } from 'dayjs';

interface Month {
  key: string;
  name: string;
}

const keyOf = (month: Dayjs): string => month.format('YYYY-M');

/** The month that a bill stands under. The year is told only where it isn't this one. */
export const monthOf = (day: Dayjs, now = dayjs()): Month => {
  if (!day.isValid()) return { key: '', name: '日期不详' };
  const key = keyOf(day);
  if (key === keyOf(now)) return { key, name: '本月' };
  return { key, name: day.year() === now.year() ? day.format('M月') : key };
};

export const dayText = (day: Dayjs, now = dayjs()): string =>
  day.isValid() ? day.format(day.year() === now.year() ? 'M-D' : 'YYYY-M-D') : '';
