/** The last piece of a link that is cut at a pattern, groups of the pattern counting as pieces; false without one. */
export const getRouteParams = (url: string, pattern: RegExp): string | false => {
  const pieces = url.split(pattern);
  return (pieces.length > 1 && pieces.findLast(Boolean)) || false;
};
