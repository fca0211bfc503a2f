import { addBackHandler, deleteBackHandler } from '../../framework/navigation/backHandlers';
import { Navigator } from '../../framework/navigation/Navigator';
import { onBackKey } from './backKey';

/**
 * Gives the back key to an overlay until the returned step is called. The overlay opened last answers it, and the
 * screens beneath hear nothing.
 */
export const captureBackKey = (key: string, close: () => void): (() => void) => {
  addBackHandler(key, close);
  const stop = onBackKey(Navigator.onHardwareBackPress);
  let isCaptured = true;
  return () => {
    if (!isCaptured) return;
    isCaptured = false;
    stop();
    deleteBackHandler(key);
  };
};
