import { chinaNow } from '@/framework/date/ChinaTime';
import { daysBefore } from '@/parts/charts/daysOf';

/** The periods that uploads can be filtered by, in display order. */
export const ShopUploadDate = [
  { key: '0', name: '今天' },
  { key: '-1', name: '昨天' },
  { key: '30', name: '近30天' },
  { key: '60', name: '近60天' },
  { key: '90', name: '近90天' },
] as const;

export type UploadDateType = (typeof ShopUploadDate)[number]['key'];

/** Both days are included. */
export const getSelectDate = (type: UploadDateType, now = chinaNow()): { from: Date; to: Date } => {
  if (type === '-1') return daysBefore(1, now);
  return { from: now.addDays(-Number(type)).toDate(), to: now.toDate() };
};
