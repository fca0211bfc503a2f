/** "1、快 2.稳" has two points: each begins after a digit and its mark. */
export const pointsOf = (description?: string | null): string[] =>
  (description ?? '')
    .split(/\d[、.]/)
    .map((point) => point.trim())
    .filter(Boolean);
