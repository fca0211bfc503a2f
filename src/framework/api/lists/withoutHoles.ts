/** Leaves every `null` out of every list of an answer, at any depth: one bad entry costs only itself. */
export const withoutHoles = (part: unknown): unknown => {
  if (typeof part !== 'object' || part === null) return part;
  if (Array.isArray(part)) return part.filter((entry) => entry !== null).map(withoutHoles);
  const record = part as Record<string, unknown>;
  for (const name of Object.keys(record)) {
    const value = record[name];
    if (typeof value === 'object' && value !== null) record[name] = withoutHoles(value);
  }
  return record;
};
