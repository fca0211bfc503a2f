import { goNextWithAuthed } from './goNextWithAuthed';

/**
 * Opens the login before an action if needed: `openOrders = checkUserAuth()(() => …)`. The action doesn't run when the
 * login is closed.
 */
export const checkUserAuth = () => (action: () => unknown) => async (): Promise<void> => {
  const isLogged = await goNextWithAuthed().then(
    () => true,
    () => false,
  );
  if (isLogged) await action();
};
