/*
 * Keeps track of who is signed in, with one map from token to session in each world. A session is
 * valid for a day, but its entry stays after that, because `renewSession` needs it to exchange the
 * old token for a new one. Closing a session removes the entry and with it the chance to renew.
 */
import { accountById, type Account } from './accounts';
import { area, type World } from './World';

interface Session {
  userId: number;
  validUntil: number;
  isRenewable: boolean;
}

const DAY = 86400;

const sessions = area(() => ({ byToken: new Map<string, Session>(), issued: 0 }));

export const openSession = (world: World, user: Account): string => {
  const { byToken } = sessions(world);
  sessions(world).issued += 1;
  // The counter runs across all users and keeps tokens distinct even if two draws are equal: the
  // third session of a world, opened for user 7, begins with `t7.3.`.
  const token = `t${user.id}.${sessions(world).issued}.${Math.floor(world.dice.chance('token', user.id) * 1e9)}`;
  byToken.set(token, { userId: user.id, validUntil: world.clock.now() + DAY, isRenewable: true });
  return token;
};

export const userOf = (world: World, token: string | undefined): Account | undefined => {
  const session = sessions(world).byToken.get(token ?? '');
  // At the very second of `validUntil` the session is already over.
  const isValid = session !== undefined && session.validUntil > world.clock.now();
  return isValid ? accountById(world, session.userId) : undefined;
};

/** Also true for an expired session that can be renewed. */
export const hasSession = (world: World, token: string): boolean => sessions(world).byToken.has(token);

/** On any phone. */
export const isSignedIn = (world: World, userId: number | undefined): boolean =>
  [...sessions(world).byToken.values()].some((session) => session.userId === userId);

export const closeSession = (world: World, token: string | undefined): void => {
  sessions(world).byToken.delete(token ?? '');
};

/** A new token for an old one, also for an expired one; nothing when the session is over. */
export const renewSession = (world: World, token: string): string => {
  const session = sessions(world).byToken.get(token);
  const user = session?.isRenewable ? accountById(world, session.userId) : undefined;
  // Deleted before the new one opens, so an old token can be exchanged once.
  sessions(world).byToken.delete(token);
  return user ? openSession(world, user) : '';
};

export const expireSessions = (world: World, isRenewable: boolean): void => {
  for (const session of sessions(world).byToken.values()) Object.assign(session, { validUntil: 0, isRenewable });
};
