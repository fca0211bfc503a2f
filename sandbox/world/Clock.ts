/** The platform's time. It runs with the machine's and can be moved forward. */
export interface Clock {
  /** Unix seconds. */
  now: () => number;
  advance: (seconds: number) => void;
  /** From now on time only passes when it is moved forward. */
  hold: () => void;
}

export const createClock = (): Clock => {
  let ahead = 0;
  let held: number | undefined;
  const ownNow = (): number => Math.floor(Date.now() / 1000);
  return {
    now: () => (held ?? ownNow()) + ahead,
    advance: (seconds) => {
      ahead += seconds;
    },
    hold: () => {
      held ??= ownNow();
    },
  };
};

const DAY = 86400;
const CHINA = 8 * 3600;

/** Days since 1970 in China's time. */
export const dayOf = (seconds: number): number => Math.floor((seconds + CHINA) / DAY);

/** When a day begins there. */
export const beginOf = (day: number): number => day * DAY - CHINA;

/** The day of 20260301 or "20260301". */
export const readDay = (written: number | string): number => {
  const [, year, month, date] = /^(\d{4})(\d\d)(\d\d)$/.exec(String(written)) ?? [];
  return Date.UTC(Number(year), Number(month) - 1, Number(date)) / 1000 / DAY;
};

/** "2026-03-01 09:30:00" in China's time, as the older records write it. */
export const timeText = (seconds: number): string =>
  new Date((seconds + CHINA) * 1000).toISOString().slice(0, 19).replace('T', ' ');

/** 20260301 in China's time. */
export const dayNumber = (seconds: number): number => Number(timeText(seconds).slice(0, 10).replaceAll('-', ''));
