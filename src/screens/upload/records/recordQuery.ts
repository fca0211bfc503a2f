import { Status } from '@/framework/config/enums/shareLog';
import { chinaNow, chinaTime } from '@/framework/date/ChinaTime';

/** Days as "2026-05-07". `month` as "2026-05" is set if a whole month was chosen. */
export interface RecordDays {
  month?: string;
  start: string;
  end: string;
}

/** Which of the user's uploads are shown. */
export interface RecordQuery {
  zdid?: number;
  channels: readonly number[];
  /** One of `Status`; all when absent. */
  status?: number;
  /** An item number. */
  keyword?: string;
  /** Absent for the last 90 days, a period that ends today. */
  days?: RecordDays;
}

const DAY = 'yyyy-MM-dd';
/** Not counting today. */
const DAYS_BACK = 89;

/** The given days; missing ones are filled in from the last 90 days. */
export const recentDays = ({ start, end }: Partial<RecordDays> = {}): RecordDays => ({
  start: start ?? chinaNow().addDays(-DAYS_BACK).format(DAY),
  end: end ?? chinaNow().format(DAY),
});

/** Converts the date picker's result: a month, two days, or nothing. */
export const toDays = ([first, second]: readonly Date[]): RecordDays => {
  if (!first) return recentDays();
  if (second) return { start: chinaTime(first).format(DAY), end: chinaTime(second).format(DAY) };
  const month = chinaTime(first);
  return {
    month: month.format('yyyy-MM'),
    start: month.startOf('month').format(DAY),
    end: month.endOf('month').format(DAY),
  };
};

export const formatDays = ({ month, start, end }: RecordDays): string => month ?? `${start} 至 ${end}`;

const toNumber = (day: string): number => Number(day.replaceAll('-', ''));

export const toPeriod = ({ start, end }: RecordDays) => ({ startTime: toNumber(start), endTime: toNumber(end) });

/** Leaves out the period if none is selected. */
export const toRequest = ({ zdid, channels, keyword, days }: RecordQuery) => ({
  siteID: zdid,
  channels: channels.length > 0 ? [...channels] : undefined,
  itemNo: keyword,
  ...(days && toPeriod(days)),
});

export const hasFilters = ({ zdid, channels, status }: RecordQuery): boolean =>
  zdid !== undefined || channels.length > 0 || status !== undefined;

/** Goods on sale and goods off the shelf have lists of their own. */
export const listMethod = (status?: number) => {
  if (status === Status.onshelf) return 'getUserShareLogOnsale';
  return status === Status.offshelf ? 'getUserShareLogTakedown' : 'getUserShareLog';
};
