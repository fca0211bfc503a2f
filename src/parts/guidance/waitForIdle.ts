import { lastTouchTime } from '../../components/overlay/lastTouchTime';
import { monotonicNow } from '../../platform/monotonicClock';
import { delayPromise } from '../../utils/common/delayPromise';
import { isHomeInSight } from './isHomeInSight';

/** Untouched for so long, a page is only being looked at. */
const IDLE_TIME = 3000;
const MAX_WAIT = 60_000;
const CHECK_INTERVAL = 250;

/**
 * When a notice that nobody asked for may show: at once to somebody who waits for the app, and to somebody who scrolls
 * already in the next quiet moment. False when there is none: the notice comes another time.
 */
export const waitForIdle = async (isInSight = isHomeInSight): Promise<boolean> => {
  const end = monotonicNow() + MAX_WAIT;
  while (monotonicNow() < end) {
    if (monotonicNow() - lastTouchTime() >= IDLE_TIME && isInSight()) return true;
    await delayPromise(CHECK_INTERVAL);
  }
  return false;
};
