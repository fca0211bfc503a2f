import { area, type World } from '../World';

export type Push = (name: 'messages' | 'conversations' | 'kickedOut', data?: unknown) => void;

/** What lets an account into the chat service. */
export const signatureOf = (world: World, account: string): string =>
  `sig-${Math.floor(world.dice.chance('chat', account) * 1e15).toString(36)}`;

/** Where an account is signed in. Only the latest login of each holds. */
export interface ChatLogin {
  account: string;
  /** Names this login, so that a phone whose line broke can go on with it. */
  session: number;
  /** Nothing while the line is broken. */
  push?: Push;
  /** When it broke last, in Unix seconds. */
  leftAt?: number;
}

const logins = area(() => ({ byAccount: new Map<string, ChatLogin>(), count: 0 }));

export const loginOf = (world: World, account: string): ChatLogin | undefined => logins(world).byAccount.get(account);

export const openLogin = (world: World, account: string, push: Push): ChatLogin => {
  const state = logins(world);
  state.count += 1;
  const login = { account, session: state.count, push };
  state.byAccount.set(account, login);
  return login;
};

export const closeLogin = (world: World, login: ChatLogin): void => {
  if (loginOf(world, login.account) === login) logins(world).byAccount.delete(login.account);
};

/** Seconds that a page which is loaded anew may take to come back. */
const COMES_BACK = 10;

/** Somebody answers for this account. */
export const isPlayed = (world: World, account: string): boolean => {
  const login = loginOf(world, account);
  return login?.push !== undefined || world.clock.now() - (login?.leftAt ?? 0) < COMES_BACK;
};
