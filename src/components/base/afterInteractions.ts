import { Navigator } from '../../framework/navigation/Navigator';
import { whenIdle } from '../../platform/idle';

/** Longest wait for a quiet moment: an endless animation must not hold work back for ever. */
const LONGEST_WAIT = 500;

/** Waits until no screen is on the move and the app has nothing urgent to do. */
export const afterInteractions = async (): Promise<void> => {
  await Navigator.checkTransition();
  await whenIdle(LONGEST_WAIT);
};
