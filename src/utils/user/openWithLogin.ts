import { Navigator } from '../../framework/navigation/Navigator';
import type { Move } from '../../framework/navigation/ScreenParams';
import { ensureLogin } from './ensureLogin';

/** For actions that need an account: a guest has to log in first. */
export const withLogin = (action: () => unknown) => async (): Promise<void> => {
  if (!(await ensureLogin())) return;
  // The login screen may still be closing.
  await Navigator.checkTransition();
  await action();
};

export const openWithLogin = (...move: Move) => withLogin(() => Navigator.to(...move));
