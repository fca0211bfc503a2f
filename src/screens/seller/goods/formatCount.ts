/** What a tab says after its name. It keeps the room of two digits until the count is known. */
export const formatCount = (count: number | undefined, max = Infinity): string => {
  if (count === undefined) return '(- -)';
  return count > 0 ? `(${count > max ? `${max}+` : count})` : '';
};
