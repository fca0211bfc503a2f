import { Navigator } from '../../framework/navigation/Navigator';
import type { Move } from '../../framework/navigation/ScreenParams';
import { ensureLogin } from '../../utils/user/ensureLogin';

/** Opens a screen that needs an account. Nothing happens when the login is closed. */
export const openSignedIn = async (...move: Move): Promise<void> => {
  await Navigator.checkTransition();
  if (!(await ensureLogin())) return;
  await Navigator.checkTransition();
  Navigator.to(...move);
};
