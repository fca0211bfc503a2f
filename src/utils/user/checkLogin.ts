import { Request } from '@/framework/session/Request';
import { UserToken } from '@/framework/session/UserToken';
import { clearUserData } from './clearUserData';
import { loginStat } from './loginStat';

/** The result for a user who was signed in already. */
export const IS_ON_LOGGED = 100;

/**
 * A valid token, renewed if need be; an empty text when nobody is signed in. `clearIfNot` then clears the user's data.
 */
export const refreshToken = async (clearIfNot = false): Promise<string> => {
  const token = await UserToken.checkToken();
  if (!token && clearIfNot) clearUserData();
  return token;
};

/** Whether somebody is signed in. It never opens the login. */
export const checkLogin = async (clearIfNot = false): Promise<typeof IS_ON_LOGGED | false> => {
  if (loginStat()) return IS_ON_LOGGED;
  if (Request.iSession?.onPending) return false;
  return (await refreshToken(clearIfNot)) ? IS_ON_LOGGED : false;
};
