export type DateValue = Date | number | string | null | undefined;

/** China has one time zone and no daylight saving time. */
export const CHINA_OFFSET = 8 * 3_600_000;

const WITHOUT_ZONE = /^(\d{4})[-/]?(\d{1,2})?[-/]?(\d{1,2})?[T\s]*(\d{1,2})?:?(\d{1,2})?:?(\d{1,2})?(?:\.\d+)?$/i;

/**
 * Reads a date in any of the servers' formats: Unix seconds (as number or text), milliseconds, and "2026-12-20
 * 14:32:08" or "20261220" in China's time. Invalid dates and a time of 0 return an invalid `Date`.
 */
export const parseDate = (value: DateValue): Date => {
  if (value instanceof Date) return value;
  const text = String(value ?? '').trim();
  // A shorter number is a day such as 20261220.
  if (/^\d{9,}$/.test(text)) return new Date(Number(text) * (text.length > 10 ? 1 : 1000));
  const parts = WITHOUT_ZONE.exec(text)?.slice(1);
  if (!parts) return new Date(/^\d{4}/.test(text) ? text : NaN);
  const [year = NaN, month = 1, day = 1, ...clock] = parts.map((part) => (part ? Number(part) : undefined));
  const [hours = 0, minutes = 0, seconds = 0] = clock;
  return new Date(Date.UTC(year, month - 1, day, hours, minutes, seconds) - CHINA_OFFSET);
};
