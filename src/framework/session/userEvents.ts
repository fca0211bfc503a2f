import type { ServiceMessage } from '@/platform/chat/types';
import type { UserInfo } from '../api/records/user';
import { createEvents } from '../events/createEvents';

/** The user's data in the state, as written at login and logout. */
export interface LoggedUser {
  info?: Partial<UserInfo>;
  account?: unknown;
  isLogged?: boolean;
}

/** Events of the signed-in user, for code that doesn't read them from the state. */
export const userEvents = createEvents<{
  userUpdate: LoggedUser;
  /** With the id of the user who was signed in; undefined when a guest closes the login. */
  userCleared: UserInfo['id'] | undefined;
  /** The platform has renewed or ended a login that it couldn't renew before: what has failed meanwhile can be loaded. */
  loginSettled: undefined;
  im_sdk_ready: undefined;
  /** Messages to the user's chat account, or sent by it on another phone. */
  im_messages: readonly ServiceMessage[];
}>();
