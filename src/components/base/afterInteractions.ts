import { Navigator } from '../../framework/navigation/Navigator';

/** Longest wait for a quiet moment: an endless animation must not hold work back for ever. */
const LONGEST_WAIT = 500;

/** Waits until no screen is on the move and the app has nothing urgent to do. */
export const afterInteractions = async (): Promise<void> => {
  await Navigator.checkTransition();
  await new Promise<void>((resolve) => {
    // Not every browser has idle callbacks.
    if (typeof requestIdleCallback === 'function') requestIdleCallback(() => resolve(), { timeout: LONGEST_WAIT });
    else setTimeout(resolve, 0);
  });
};
