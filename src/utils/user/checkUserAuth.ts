import { goNextWithAuthed } from './goNextWithAuthed';

/** Puts the login before an action: `openOrders = checkUserAuth()(() => …)`. Nothing happens when it is closed. */
export const checkUserAuth = () => (action: () => unknown) => async (): Promise<void> => {
  const isLogged = await goNextWithAuthed().then(
    () => true,
    () => false,
  );
  if (isLogged) await action();
};
