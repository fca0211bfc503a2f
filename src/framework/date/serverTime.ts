/** Milliseconds. Smaller differences are ignored, since they include the duration of the request. */
const TOLERANCE = 60_000;

let clockOffset = 0;

/** Sets how many milliseconds this phone's clock is ahead of the platform's, whenever that has been measured. */
export const setClockOffset = (milliseconds: number): void => {
  clockOffset = Math.abs(milliseconds) < TOLERANCE ? 0 : milliseconds;
};

/** The platform's time in milliseconds, even if this phone's clock is wrong. */
export const serverTime = (): number => Date.now() - clockOffset;
