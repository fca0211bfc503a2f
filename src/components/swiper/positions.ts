/** A looping row has a copy of the last page before the first one, and one of the first page after the last. */
export const positionOf = (page: number, hasClones: boolean): number => page + (hasClones ? 1 : 0);

export const pageAt = (position: number, count: number, hasClones: boolean): number => {
  if (!hasClones) return Math.min(Math.max(position, 0), Math.max(count - 1, 0));
  return (position - 1 + count) % count;
};
