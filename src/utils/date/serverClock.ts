import { ApiClient } from '../../framework/api/ApiClient';

let lastLead: number | undefined;

/** How many seconds the phone's clock is ahead of the server's. */
export const readClockLead = async (): Promise<number> => {
  lastLead = Math.round(Date.now() / 1000 - (await ApiClient.getServerTime()));
  return lastLead;
};

/** For what is worth showing without it, too: the phone's clock has to do then. */
export const guessClockLead = (): Promise<number> => readClockLead().catch(() => lastLead ?? 0);

/** For what can't wait: as it was read last in this run, if ever. */
export const lastClockLead = (): number | undefined => lastLead;

export const serverNow = (lead: number): number => Math.floor(Date.now() / 1000) - lead;
