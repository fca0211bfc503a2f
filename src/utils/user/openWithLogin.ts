import { Navigator } from '../../framework/navigation/Navigator';
import { currentPage } from '../../framework/navigation/Page';
import type { Move } from '../../framework/navigation/ScreenParams';
import { ensureLogin } from './ensureLogin';

/** For actions that need an account: a guest has to log in first. */
export const withLogin = (action: () => unknown) => async (): Promise<void> => {
  const page = currentPage();
  if (!(await ensureLogin())) return;
  // The login screen may still be closing.
  await Navigator.checkTransition();
  if (page.isInSight()) await action();
};

export const openWithLogin = (...move: Move) => withLogin(() => Navigator.to(...move));
