import { Request } from '../../framework/session/Request';

/** Whether somebody is signed in with a token that hasn't run out. */
export const loginStat = (): boolean => Request.iSession?.isExpired() === false;
