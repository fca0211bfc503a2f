import { addBackHandler, deleteBackHandler } from '@/framework/navigation/backHandlers';
import { listenToBackKey } from './backKey';

/**
 * Sends the back button to an overlay until the returned function is called. Only the overlay opened last gets it, and
 * no screen below. `overlay` is its name in `TopView`; empty for what belongs to a screen, and for the live room, which
 * lives on beside them.
 */
export const captureBackKey = (key: string, close: () => void, overlay = key): (() => void) => {
  addBackHandler(key, close, overlay);
  const stop = listenToBackKey();
  let isCaptured = true;
  return () => {
    if (!isCaptured) return;
    isCaptured = false;
    stop();
    deleteBackHandler(key);
  };
};
