import type { UserInfo } from '../api/records/user';
import { createEvents } from '../events/createEvents';

/** The user branch of the state, as it is written at login and logout. */
export interface LoggedUser {
  info?: Partial<UserInfo>;
  account?: unknown;
  isLogged?: boolean;
}

/** What happens to the signed-in user, for whoever doesn't read it from the state. */
export const userEvents = createEvents<{
  userUpdate: LoggedUser;
  /** With the id of whoever was signed in: a guest who closes the login has none. */
  userCleared: UserInfo['id'] | undefined;
  im_sdk_ready: undefined;
}>();
