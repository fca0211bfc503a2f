import { chinaNow, type ChinaTime } from '@/framework/date/ChinaTime';

interface Month {
  key: string;
  name: string;
}

const keyOf = (month: ChinaTime): string => month.format('yyyy-M');

/** The month that a bill is listed under, with the year if it isn't the current one. */
export const monthOf = (day: ChinaTime, now = chinaNow()): Month => {
  if (!day.isValid) return { key: '', name: '日期不详' };
  const key = keyOf(day);
  if (key === keyOf(now)) return { key, name: '本月' };
  return { key, name: day.year === now.year ? day.format('M月') : key };
};

export const dayText = (day: ChinaTime, now = chinaNow()): string =>
  day.isValid ? day.format(day.year === now.year ? 'M-d' : 'yyyy-M-d') : '';
