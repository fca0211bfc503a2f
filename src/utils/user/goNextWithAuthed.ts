import { ApiStopError } from '@/framework/api/ApiStopError';
import { Request } from '@/framework/session/Request';
import type { LoginOutcome } from '@/framework/session/Session';
import { userId } from '@/framework/session/userId';
import { checkLogin, IS_ON_LOGGED } from './checkLogin';
import { loginStat } from './loginStat';
import { openLogin, whenLoginClosed } from './openLogin';

/**
 * Waits until the user is signed in. Resolves at once with `IS_ON_LOGGED` if they are; otherwise opens the login, and
 * resolves when its screens have closed. Rejects when the user closes the login, and when another user signs in than the
 * one whose login had expired: the action may have been the first one's.
 */
export const goNextWithAuthed = async (): Promise<typeof IS_ON_LOGGED | LoginOutcome> => {
  const session = Request.iSession;
  if (session) session.isLoginRequested = true;
  if (await checkLogin()) return IS_ON_LOGGED;
  if (!session) throw new ApiStopError({ code: 2002, msg: '授权失败, 请登录后再操作' });
  const former = userId();
  const login = session.awaitAuthorizing();
  void openLogin();
  const outcome = await login;
  await whenLoginClosed();
  // Going back from the screen that binds a phone number cancels the login.
  if (!loginStat() || (former && former !== userId()))
    throw new ApiStopError({ code: session.TOKEN_UPDATE_CANCEL_CODE, msg: session.TOKEN_UPDATE_CANCEL_MSG });
  return outcome;
};
