let wall = Date.now();
let uptime = performance.now();
let now = wall;

/**
 * Milliseconds for measuring how long ago something was. People set the phone's clock, back too, and
 * `performance.now()` stands still while an Android phone sleeps: of the two, the one counts that has gone further
 * since the last reading.
 */
export const monotonicNow = (): number => {
  const last = { wall, uptime };
  wall = Date.now();
  uptime = performance.now();
  now += Math.max(wall - last.wall, uptime - last.uptime, 0);
  return now;
};

/** Whether what was read at a `monotonicNow()` is still younger than so many milliseconds; never read, it isn't. */
export const isFresh = (readAt: number | undefined, maxAge: number): boolean =>
  readAt !== undefined && monotonicNow() - readAt < maxAge;
