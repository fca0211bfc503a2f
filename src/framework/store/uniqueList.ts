/**
 * Keeps the first record for each value of `uniqueKey`. The new ones are added before or after the list, or replace it.
 */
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
