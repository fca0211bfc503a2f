import type { StallClosure } from '@/framework/api/records/stall';
import { parseDate } from '@/framework/date/parseDate';
import { formatStrToJson } from '../common/formatStrToJson';
import { format } from '../date/format';
import { getDateAfter } from '../date/moveDate';
import { serverTime } from '@/framework/date/serverTime';

export interface ShopStopInfo {
  stopReason?: string;
  stopBeginTimeStr?: string;
  stopEndTimeStr?: string;
  /** The day after the closure ends. */
  reOpenTimeStr?: string;
  isNotStartDateYet?: boolean;
}

const dayOf = (date?: string): string => format(date, 'yyyy年MM月dd日');

/** When a stall closes temporarily and when it reopens; an empty record when it doesn't close. */
export const getShopStopInfo = (closure?: string | StallClosure | null): ShopStopInfo => {
  const { stopReason, stopBeginTime, stopEndTime }: StallClosure =
    typeof closure === 'string' ? formatStrToJson(closure) : (closure ?? {});
  if (!stopBeginTime && !stopEndTime) return {};
  return {
    stopReason,
    stopBeginTimeStr: dayOf(stopBeginTime),
    stopEndTimeStr: dayOf(stopEndTime),
    reOpenTimeStr: stopEndTime ? getDateAfter(1, stopEndTime).slice(0, 10) : '',
    isNotStartDateYet: parseDate(stopBeginTime).getTime() > serverTime(),
  };
};
