import { parseDate, type DateValue } from '@/framework/date/parseDate';
import { serverTime } from '@/framework/date/serverTime';

const YEAR = 365 * 86_400_000;

/** For how many full years a stall has been open; 0 when that isn't known. */
export const getShopsYear = (created: DateValue): number =>
  Math.max(Math.floor((serverTime() - parseDate(created).getTime()) / YEAR), 0) || 0;
