/** 12345 becomes 1.2w. */
export const formatCount = (count: number): string =>
  count < 10_000 ? String(Math.round(count)) : `${(count / 10_000).toFixed(1)}w`;
