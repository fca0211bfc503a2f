/** The platform's time. It runs with the machine's and can be moved forward. */
export interface Clock {
  /** Unix seconds. */
  now: () => number;
  advance: (seconds: number) => void;
}

export const createClock = (): Clock => {
  let ahead = 0;
  return {
    now: () => Math.floor(Date.now() / 1000) + ahead,
    advance: (seconds) => {
      ahead += seconds;
    },
  };
};

/** "2026-03-01 09:30:00" in China's time, as the older records write it. */
export const timeText = (seconds: number): string =>
  new Date((seconds + 8 * 3600) * 1000).toISOString().slice(0, 19).replace('T', ' ');
