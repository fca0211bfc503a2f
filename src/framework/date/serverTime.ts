/** Smaller differences are ignored: they include the time that the answer took. */
const TOLERANCE = 60_000;

let clockOffset = 0;

/** By how many milliseconds this phone's clock is ahead of the platform's, whenever that has been measured. */
export const setClockOffset = (milliseconds: number): void => {
  clockOffset = Math.abs(milliseconds) < TOLERANCE ? 0 : milliseconds;
};

/** The platform's time in milliseconds: it signs, lists and plans by it, however wrong this phone's clock is. */
export const serverTime = (): number => Date.now() - clockOffset;
