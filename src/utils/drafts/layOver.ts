const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** A draft over the empty form: what the last release has stored lacks the fields that are new in this one. */
export const layOver = (empty: unknown, saved: unknown): unknown => {
  if (!isRecord(empty) || !isRecord(saved)) return saved;
  const entries = Object.entries(saved).map(([field, value]) => [field, layOver(empty[field], value)]);
  return { ...empty, ...Object.fromEntries(entries) };
};
