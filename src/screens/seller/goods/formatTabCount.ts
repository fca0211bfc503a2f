/** The count after a tab's name; a placeholder of the same width until it is loaded. */
export const formatTabCount = (count: number | undefined, max = Infinity): string => {
  if (count === undefined) return '(- -)';
  return count > 0 ? `(${count > max ? `${max}+` : count})` : '';
};
