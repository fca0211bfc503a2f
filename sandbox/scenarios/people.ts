/*
 * Turns each key of the imported people into a scenario that looks up the account of that name and
 * signs it in.
 */
import { accountOfScenario } from '../world/accounts';
import { signInAtStart } from '../world/startState';
import { people as everybody } from '../world/people';
import type { Scenario } from './index';

const as =
  (name: string): Scenario =>
  (world) => {
    const account = accountOfScenario(world, name);
    // Without an account the world stays as it was.
    if (account) signInAtStart(world, account);
  };

/** The app begins signed in as one of these. */
export const people: Record<string, Scenario> = {
  ...Object.fromEntries(Object.keys(everybody).map((name) => [name, as(name)])),
  buyer: as('buyer-full'),
};
