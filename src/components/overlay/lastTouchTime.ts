import { monotonicNow } from '../../platform/monotonicClock';

let touchedAt = -Infinity;

export const recordTouch = (): void => {
  touchedAt = monotonicNow();
};

/** When the screens were touched last: somebody is at work then. Dialogs and tips don't count. */
export const lastTouchTime = (): number => touchedAt;
