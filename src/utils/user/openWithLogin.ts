import { Navigator } from '@/framework/navigation/Navigator';
import { currentPage } from '@/framework/navigation/Page';
import type { Move } from '@/framework/navigation/ScreenParams';
import { ensureLogin } from './ensureLogin';

/** The action for people with an account: a guest has to log in first. It runs only if they are still on the page. */
export const withLogin =
  <Args extends unknown[]>(action: (...args: Args) => unknown) =>
  async (...args: Args): Promise<void> => {
    const page = currentPage();
    if (!(await ensureLogin())) return;
    // The login screen may still be closing.
    await Navigator.checkTransition();
    if (page.isInSight()) await action(...args);
  };

export const openWithLogin = (...move: Move) => withLogin(() => Navigator.to(...move));
