/** 12345 becomes 1.2w. */
export const formatCount = (count: number): string =>
  count < 10_000 ? String(Math.round(count)) : `${Math.floor(count / 1000) / 10}w`;
