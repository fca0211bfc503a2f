import dayjs from 'dayjs';

export type DateValue = Date | number | string | null | undefined;

/**
 * Reads a date as any of the servers writes it: Unix seconds (as number or text), milliseconds, "2026-12-20 14:32:08"
 * or "20261220". What can't be read, and a time of 0, give a date without a valid time.
 */
export const parseDate = (value: DateValue): Date => {
  if (value instanceof Date) return value;
  const text = String(value ?? '').trim();
  // A shorter row of digits is a day, not a time.
  if (/^\d{9,}$/.test(text)) return new Date(Number(text) * (text.length > 10 ? 1 : 1000));
  return /^\d{4}/.test(text) ? dayjs(text).toDate() : new Date(NaN);
};
