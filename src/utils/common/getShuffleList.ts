/** Shuffles a list in place, every order being equally likely. */
export const getShuffleList = <Item>(list: Item[]): Item[] => {
  if (!Array.isArray(list)) return [];
  for (let place = 1; place < list.length; place += 1) {
    const other = Math.floor(Math.random() * (place + 1));
    [list[place], list[other]] = [list[other]!, list[place]!];
  }
  return list;
};
