import { createClock, type Clock } from './Clock';
import { createDice, type Dice } from './dice';

/**
 * One platform with all its data. Each area's state lives in that area's own file (see `area`), so that a new area adds
 * a file and changes none. The same seed always creates the same world.
 */
export interface World {
  readonly seed: number;
  readonly clock: Clock;
  /** Seeded random numbers: the same words always give the same number. */
  readonly dice: Dice;
}

export const createWorld = (seed = 1): World => ({ seed, clock: createClock(), dice: createDice(seed) });

/** A part of the world, created on first use: `const users = area(() => new Map())`, then `users(world)`. */
export const area = <State>(create: (world: World) => State): ((world: World) => State) => {
  const states = new WeakMap<World, { state: State }>();
  return (world) => {
    const made = states.get(world) ?? { state: create(world) };
    states.set(world, made);
    return made.state;
  };
};

/**
 * Like `area`, with one state for each owner: `const wallets = areaOf((world, user: Account) => …)`, then
 * `wallets(world, user)`.
 */
export const areaOf = <Owner, State>(
  create: (world: World, owner: Owner) => State,
): ((world: World, owner: Owner) => State) => {
  const states = area(() => new Map<Owner, State>());
  return (world, owner) => {
    const made = states(world);
    if (!made.has(owner)) made.set(owner, create(world, owner));
    return made.get(owner) as State;
  };
};
