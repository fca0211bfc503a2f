import { monotonicNow } from '../../platform/monotonicClock';

let touchedAt = -Infinity;

export const recordTouch = (): void => {
  touchedAt = monotonicNow();
};

/** When the screens were touched last; touches on overlays don't count. */
export const lastTouchTime = (): number => touchedAt;
