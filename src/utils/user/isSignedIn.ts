import { Request } from '../../framework/session/Request';
import { UserToken } from '../../framework/session/UserToken';

/**
 * Whether somebody is signed in, for what is drawn. A token that is a day old, or is being renewed, still has its user.
 * Whoever calls the platform for them asks `UserToken.checkToken()`, which renews it first.
 */
export const isSignedIn = (): boolean => Boolean(Request.iSession?.jwt) || UserToken.isRefreshing;
