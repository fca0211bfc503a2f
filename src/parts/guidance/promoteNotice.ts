import type { PromoteNotice } from '@/framework/api/records/notice';

export const PromoteNoticeStatus = { normal: 1, invalid: 2 } as const;
export const PromoteNoticeType = { image: 1, text: 2, all: 3 } as const;
export const PromoteNoticeChannel = { user: 0, shop: 1 } as const;
export const PromoteNoticeTarget = { web: 1, app: 2, none: 3 } as const;

export interface HandledNotice {
  id: number | string;
  time: Date;
  cycle: number;
}

const seconds = (time: Date): number => Math.floor(time.getTime() / 1000);

/** Whether a campaign should be shown now: in its period, to its audience, and not again within its cycle. */
export const isDue = (
  notice: Partial<PromoteNotice>,
  { now, hasStall, last }: { now: Date; hasStall: boolean; last?: HandledNotice },
): boolean => {
  const { id, status, startTime, endTime, channel } = notice;
  const time = seconds(now);
  if (!id || status !== PromoteNoticeStatus.normal) return false;
  if ((startTime && time < startTime) || (endTime && time > endTime)) return false;
  if (channel === PromoteNoticeChannel.shop && !hasStall) return false;
  return !(last && last.id === id && time < seconds(last.time) + (last.cycle || 0));
};
