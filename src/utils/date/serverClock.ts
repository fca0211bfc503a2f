import { ApiClient } from '@/framework/api/ApiClient';

let lastOffset: number | undefined;

/** How many seconds the phone's clock is ahead of the server's. */
export const fetchClockOffset = async (): Promise<number> => {
  lastOffset = Math.round(Date.now() / 1000 - (await ApiClient.getServerTime()));
  return lastOffset;
};

/** For what can also be shown without an answer: uses the last known offset then, or trusts the phone's clock. */
export const fetchClockOffsetOrLast = (): Promise<number> => fetchClockOffset().catch(() => lastOffset ?? 0);

/** The last offset that was loaded since the start, without waiting for a request. */
export const getLastClockOffset = (): number | undefined => lastOffset;

export const serverNow = (clockOffset: number): number => Math.floor(Date.now() / 1000) - clockOffset;
