import { ApiClient } from '@/framework/api/ApiClient';
import type { ShopShareDay } from '@/framework/api/records/shareLog';
import { channelMap } from '@/framework/config/enums/shareLog';
import type { ChartStall } from './ChartProvider';
import { dayNumber } from './daysOf';

/** The name for channels that the app doesn't know. */
export const REST = '其他';

export const channelName = (channel: number): string => channelMap.get(Number(channel)) ?? REST;

/** How often customers uploaded a stall's goods, by day and channel. */
export const fetchUploads = async (
  from: Date,
  to: Date,
  { sid = 0, zdid = 0 }: ChartStall,
): Promise<ShopShareDay[]> => {
  const { data } = await ApiClient.log.getShareLogByDay({
    shopID: sid,
    siteID: zdid,
    startTime: dayNumber(from),
    endTime: dayNumber(to),
  });
  return data.items;
};
