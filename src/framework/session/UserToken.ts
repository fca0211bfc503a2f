import { ApiClient } from '../api/ApiClient';
import { RESPONSE_CODE } from '../api/responseCodes';
import { toRequestError } from '../api/toRequestError';
import { CONSTANTS } from '../config/constants';
import { getDeviceChannel } from '../config/getDeviceChannel';
import { Store } from '../store/Store';
import { Request } from './Request';
import type { Session } from './Session';

const { TOKEN_KEY, NETWORK_ERROR_CODE } = CONSTANTS;

/**
 * Errors that don't mean that the token is invalid: the platform wasn't reached, is busy, or refused the call for
 * another reason.
 */
const INCONCLUSIVE_CODES: readonly number[] = [
  NETWORK_ERROR_CODE,
  RESPONSE_CODE.REQUEST_TIMEOUT,
  RESPONSE_CODE.RESPONSE_UNKNOW,
  RESPONSE_CODE.RESPONSE_SIGN_INVALID,
  RESPONSE_CODE.RESPONSE_ACCESS_TOKEN_INVALID,
  RESPONSE_CODE.RESPONSE_REJECT,
  RESPONSE_CODE.RESPONSE_CRASH,
];

const isInconclusive = (failure: unknown): boolean => {
  const { errorCode, httpCode = 0 } = toRequestError(failure);
  return INCONCLUSIVE_CODES.includes(errorCode) || httpCode >= 500;
};

/** Exchanges a token for a new one; an empty text when the platform doesn't issue one. */
const requestNewToken = async (token: string): Promise<string> => {
  // The caller decides whether to open the login screen; opening it here, too, would show it twice.
  const options = { isSkipAuth: true, isGotoLogin: false };
  const { data } = await ApiClient.account.renewToken({ token, channel: getDeviceChannel() }, options);
  return data?.token ?? '';
};

const renew = async (session: Session): Promise<string> => {
  const { jwt, expired } = session;
  const storedToken = Store.get(TOKEN_KEY);
  // Only in memory: if the app is closed before the answer comes, its next start still needs the stored one.
  Object.assign(session, { jwt: null, expired: 0 });
  let token = '';
  let mayStillBeValid = false;
  try {
    token = await requestNewToken(jwt ?? '');
  } catch (failure) {
    mayStillBeValid = isInconclusive(failure);
  }
  // If the user has signed in or out meanwhile, the new state counts.
  if (session.jwt) return session.jwt;
  if (storedToken && !Store.get(TOKEN_KEY)) token = '';
  else if (mayStillBeValid && jwt) {
    Object.assign(session, { jwt, expired });
    return jwt;
  }
  if (token) session.onRefreshSuccess(token);
  else {
    void session.clearSession();
    session.onRefreshFailed();
  }
  Store.update(TOKEN_KEY, token);
  return token;
};

/** Provides a valid user token. Simultaneous callers share one renewal. */
export class UserToken {
  private static renewal?: Promise<string>;

  static get isRefreshing(): boolean {
    return UserToken.renewal !== undefined;
  }

  /** An empty text when nobody is signed in. Never fails. */
  static async checkToken(force = false): Promise<string> {
    if (UserToken.renewal) return UserToken.renewal;
    const session = Request.iSession;
    if (!session?.jwt) return '';
    if (force || session.isExpired()) {
      UserToken.renewal = renew(session).finally(() => (UserToken.renewal = undefined));
      return UserToken.renewal;
    }
    if (!Store.get(TOKEN_KEY)) Store.update(TOKEN_KEY, session.jwt);
    return session.jwt;
  }

  /** Makes the server update the user data in the token. False when nobody is signed in. */
  static async refreshToken(): Promise<boolean> {
    const token = Request.iSession?.jwt;
    if (!token) return false;
    const options = { isSkipAuth: true, isGotoLogin: false };
    await ApiClient.account.refreshToken({ token, channel: getDeviceChannel() }, options);
    return true;
  }
}
