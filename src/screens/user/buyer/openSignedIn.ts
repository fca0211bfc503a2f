import { Navigator } from '../../../framework/navigation/Navigator';
import type { Move } from '../../../framework/navigation/ScreenParams';
import { passLogin } from '../../../utils/user/passLogin';

/** For entries that need an account: a guest gets there by the login. */
export const openSignedIn =
  (...move: Move) =>
  async (): Promise<void> => {
    if (!(await passLogin())) return;
    // A login that has just closed is still on its way out.
    await Navigator.checkTransition();
    Navigator.to(...move);
  };
