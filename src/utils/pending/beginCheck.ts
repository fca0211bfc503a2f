import { isFresh, monotonicNow } from '@/platform/monotonicClock';

/** Milliseconds. Checks on a slow line take half of it. */
const LONGEST_CHECK = 60_000;

/**
 * Call it before checking what must be so when something final is sent. Returns whether the checks still hold: if people
 * have looked into other apps since, they don't.
 */
export const beginCheck = (): (() => boolean) => {
  const begunAt = monotonicNow();
  return () => isFresh(begunAt, LONGEST_CHECK);
};
