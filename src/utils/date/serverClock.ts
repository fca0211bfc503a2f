import { ApiClient } from '../../framework/api/ApiClient';

let lastOffset: number | undefined;

/** How many seconds the phone's clock is ahead of the server's. */
export const fetchClockOffset = async (): Promise<number> => {
  lastOffset = Math.round(Date.now() / 1000 - (await ApiClient.getServerTime()));
  return lastOffset;
};

/** For what is worth showing without it, too: the phone's clock has to do then. */
export const fetchClockOffsetOrLast = (): Promise<number> => fetchClockOffset().catch(() => lastOffset ?? 0);

/** For what can't wait: as it was read last in this run, if ever. */
export const getLastClockOffset = (): number | undefined => lastOffset;

export const serverNow = (clockOffset: number): number => Math.floor(Date.now() / 1000) - clockOffset;
