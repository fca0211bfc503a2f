/** The first record of each value of `uniqueKey`, laid before or after the list or in its place. */
export const mergeUnique = <Item>(
  current: readonly Item[],
  payload: readonly Item[],
  uniqueKey: keyof Item,
  type: 'update' | 'push' | 'unshift',
): Item[] => {
  const seen = new Set(type === 'update' ? [] : current.map((item) => item[uniqueKey]));
  const fresh = payload.filter((item) => !seen.has(item[uniqueKey]) && seen.add(item[uniqueKey]));
  if (type === 'push') return [...current, ...fresh];
  return type === 'unshift' ? [...fresh, ...current] : fresh;
};
