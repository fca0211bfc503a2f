import { readIds } from '../ids/readIds';

/**
 * Leaves every `null` out of every list of an answer, at any depth, so that one bad entry costs only itself, and gives
 * each id its one type.
 */
export const normalizeAnswer = (part: unknown): unknown => {
  if (typeof part !== 'object' || part === null) return part;
  if (Array.isArray(part)) return part.filter((entry) => entry !== null).map(normalizeAnswer);
  const record = part as Record<string, unknown>;
  for (const name of Object.keys(record)) {
    const value = record[name];
    record[name] = readIds(name, typeof value === 'object' && value !== null ? normalizeAnswer(value) : value);
  }
  return record;
};
