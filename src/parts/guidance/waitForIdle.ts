import { lastTouchTime } from '@/components/overlay/lastTouchTime';
import { monotonicNow } from '@/platform/monotonicClock';
import { delayPromise } from '@/utils/common/delayPromise';
import { isHomeInSight } from './isHomeInSight';

/** Milliseconds without a touch after which a notice may be shown. */
const IDLE_TIME = 3000;
const MAX_WAIT = 60_000;
const CHECK_INTERVAL = 250;

/**
 * Waits until an unrequested notice may be shown: the page is visible and hasn't been touched for a moment. False when
 * that takes too long: the notice is then shown another time.
 */
export const waitForIdle = async (isInSight = isHomeInSight): Promise<boolean> => {
  const end = monotonicNow() + MAX_WAIT;
  while (monotonicNow() < end) {
    if (monotonicNow() - lastTouchTime() >= IDLE_TIME && isInSight()) return true;
    await delayPromise(CHECK_INTERVAL);
  }
  return false;
};
