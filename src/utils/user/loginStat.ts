import { Request } from '@/framework/session/Request';

/** Whether somebody is signed in with a token that hasn't expired. */
export const loginStat = (): boolean => Request.iSession?.isExpired() === false;
