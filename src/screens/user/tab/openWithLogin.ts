import { Navigator } from '../../../framework/navigation/Navigator';
import type { Move } from '../../../framework/navigation/ScreenParams';
import { ensureLogin } from '../../../utils/user/ensureLogin';

/** For what needs an account: a guest gets there by the login. */
export const withLogin = (action: () => unknown) => async (): Promise<void> => {
  if (!(await ensureLogin())) return;
  // The login screen may still be closing.
  await Navigator.checkTransition();
  await action();
};

export const openWithLogin = (...move: Move) => withLogin(() => Navigator.to(...move));
