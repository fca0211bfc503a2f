import { STATEKEYS } from '../../src/framework/store/stateKeys';
import type { Account } from './accounts';
import { hasSession, openSession } from './sessions';
import { area, type World } from './World';

interface StartState {
  /** By the keys of the app's Store. */
  state: Record<string, unknown>;
  user?: { account: Account; token: string };
}

/** What apps begin with, beside what their phones have kept. */
export const startState = area((): StartState => ({ state: {} }));

export const stateKeyNames: readonly string[] = Object.values(STATEKEYS);

/** Also places inside a named one. */
export const isStateKey = (key: string): boolean =>
  stateKeyNames.some((name) => name === key || key.startsWith(`${name}.`));

export const signInAtStart = (world: World, account: Account): void => {
  startState(world).user = { account, token: openSession(world, account) };
};

/** Signed in anew where that session has ended. */
export const userAtStart = (world: World): StartState['user'] => {
  const { user } = startState(world);
  if (user && !hasSession(world, user.token)) signInAtStart(world, user.account);
  return startState(world).user;
};
