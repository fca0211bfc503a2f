import { area, type World } from '../World';

export type Push = (name: 'messages' | 'conversations' | 'kickedOut', data?: unknown) => void;

/** The signature with which an account signs in to the chat service. */
export const signatureOf = (world: World, account: string): string =>
  `sig-${Math.floor(world.dice.chance('chat', account) * 1e15).toString(36)}`;

/** The current chat login of an account. Only the latest one is valid. */
export interface ChatLogin {
  account: string;
  /** Identifies this login, so that a phone can resume it after a lost connection. */
  session: number;
  /** Undefined while disconnected. */
  push?: Push;
  /** When the connection was last lost, in Unix seconds. */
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

/** Seconds that a page may take to reconnect after a reload. */
const COMES_BACK = 10;

/** Whether somebody plays this account by hand. */
export const isPlayed = (world: World, account: string): boolean => {
  const login = loginOf(world, account);
  return login?.push !== undefined || world.clock.now() - (login?.leftAt ?? 0) < COMES_BACK;
};
