/** Splits a link at a pattern, whose groups count as parts, and returns the last part; false without a match. */
export const getRouteParams = (url: string, pattern: RegExp): string | false => {
  const pieces = url.split(pattern);
  return (pieces.length > 1 && pieces.findLast(Boolean)) || false;
};
