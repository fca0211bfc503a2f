export type DateValue = Date | number | string | null | undefined;

/** China has one time zone and no summer time. */
export const CHINA_OFFSET = 8 * 3_600_000;

const WITHOUT_ZONE = /^(\d{4})[-/]?(\d{1,2})?[-/]?(\d{1,2})?[T\s]*(\d{1,2})?:?(\d{1,2})?:?(\d{1,2})?(?:\.\d+)?$/i;

/**
 * Reads a date as any of the servers writes it: Unix seconds (as number or text), milliseconds, "2026-12-20 14:32:08"
 * or "20261220", which are China's. What can't be read, and a time of 0, give a date without a valid time.
 */
export const parseDate = (value: DateValue): Date => {
  if (value instanceof Date) return value;
  const text = String(value ?? '').trim();
  // A shorter row of digits is a day, not a time.
  if (/^\d{9,}$/.test(text)) return new Date(Number(text) * (text.length > 10 ? 1 : 1000));
  const parts = WITHOUT_ZONE.exec(text)?.slice(1);
  if (!parts) return new Date(/^\d{4}/.test(text) ? text : NaN);
  const [year = NaN, month = 1, day = 1, ...clock] = parts.map((part) => (part ? Number(part) : undefined));
  const [hours = 0, minutes = 0, seconds = 0] = clock;
  return new Date(Date.UTC(year, month - 1, day, hours, minutes, seconds) - CHINA_OFFSET);
};
