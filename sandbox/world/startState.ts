import { STATEKEYS } from '@/framework/store/stateKeys';
import type { Account } from './accounts';
import { hasSession, openSession } from './sessions';
import { area, type World } from './World';

interface StartState {
  /** By the keys of the app's Store. */
  state: Record<string, unknown>;
  user?: { account: Account; token: string };
}

/** The initial state of apps, added to what their phones have stored. */
export const startState = area((): StartState => ({ state: {} }));

export const stateKeyNames: readonly string[] = Object.values(STATEKEYS);

/** Also accepts keys of nested values. */
export const isStateKey = (key: string): boolean =>
  stateKeyNames.some((name) => name === key || key.startsWith(`${name}.`));

export const signInAtStart = (world: World, account: Account): void => {
  startState(world).user = { account, token: openSession(world, account) };
};

/** Signs the user in again if their session has ended. */
export const userAtStart = (world: World): StartState['user'] => {
  const { user } = startState(world);
  if (user && !hasSession(world, user.token)) signInAtStart(world, user.account);
  return startState(world).user;
};
