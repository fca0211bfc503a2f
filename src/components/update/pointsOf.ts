/** Splits a numbered text: "1、快 2.稳" has two points. */
export const pointsOf = (description?: string | null): string[] =>
  (description ?? '')
    .split(/\d[、.]/)
    .map((point) => point.trim())
    .filter(Boolean);
