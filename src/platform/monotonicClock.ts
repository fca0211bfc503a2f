let wall = Date.now();
let uptime = performance.now();
let now = wall;

/**
 * Milliseconds for measuring how long ago something was. The phone's clock can be set back, and `performance.now()`
 * stops while an Android phone sleeps: since the last reading, whichever of the two has advanced further counts.
 */
export const monotonicNow = (): number => {
  const last = { wall, uptime };
  wall = Date.now();
  uptime = performance.now();
  now += Math.max(wall - last.wall, uptime - last.uptime, 0);
  return now;
};

/**
 * Whether something read at `readAt` (a `monotonicNow()`) is younger than `maxAge` milliseconds; false if it was never
 * read.
 */
export const isFresh = (readAt: number | undefined, maxAge: number): boolean =>
  readAt !== undefined && monotonicNow() - readAt < maxAge;
