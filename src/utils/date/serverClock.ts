import { ApiClient } from '../../framework/api/ApiClient';

/** How many seconds the phone's clock is ahead of the server's. */
export const readClockLead = async (): Promise<number> =>
  Math.round(Date.now() / 1000 - (await ApiClient.getServerTime()));

export const serverNow = (lead: number): number => Math.floor(Date.now() / 1000) - lead;
