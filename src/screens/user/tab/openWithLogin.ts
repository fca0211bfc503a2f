import { Navigator } from '../../../framework/navigation/Navigator';
import type { Move } from '../../../framework/navigation/ScreenParams';
import { ensureLogin } from '../../../utils/user/ensureLogin';

/** For what needs an account: a guest gets there by the login. */
export const withLogin = (action: () => unknown) => async (): Promise<void> => {
  if (!(await ensureLogin())) return;
  // A login that has just closed is still on its way out.
  await Navigator.checkTransition();
  await action();
};

export const openWithLogin = (...move: Move) => withLogin(() => Navigator.to(...move));
