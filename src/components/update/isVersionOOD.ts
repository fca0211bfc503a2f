const partsOf = (version: string): string[] => version.replace(/v/i, '').split('.');

/** True when `current` is older. Parts are compared as numbers; additional parts of `latest` are ignored. */
export const isVersionOOD = (current: string, latest: string): boolean => {
  const newest = partsOf(latest);
  for (const [index, part] of partsOf(current).entries()) {
    const [own, other] = [parseInt(part, 10), parseInt(newest[index] ?? '0', 10)];
    if (own < other) return true;
    if (own > other) return false;
  }
  return false;
};
