/** Shuffles a list in place, every order being equally likely. */
export const getShuffleList = <Item>(list: Item[]): Item[] => {
  if (!Array.isArray(list)) return [];
  for (let index = 1; index < list.length; index += 1) {
    const other = Math.floor(Math.random() * (index + 1));
    [list[index], list[other]] = [list[other]!, list[index]!];
  }
  return list;
};
