import { area, type World } from './World';

const seeds = area(() => ({ thrown: 0, byList: new Map<string, number>() }));

export const nextSeed = (world: World): number => {
  seeds(world).thrown += 1;
  return seeds(world).thrown;
};

/** The seed of a list in random order: the first page creates a new one, further pages reuse it. */
export const seedOf = (world: World, list: string, page: number): number => {
  const { byList } = seeds(world);
  const seed = (page > 1 ? byList.get(list) : undefined) ?? nextSeed(world);
  byList.set(list, seed);
  return seed;
};

export const shuffle = <Row>(world: World, rows: readonly Row[], seed: string | number, idOf: (row: Row) => number) =>
  rows
    .map((row) => ({ row, place: world.dice.chance('shuffle', seed, idOf(row)) }))
    .toSorted((one, other) => one.place - other.place)
    .map(({ row }) => row);
