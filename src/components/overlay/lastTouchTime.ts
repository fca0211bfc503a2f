import { monotonicNow } from '@/platform/monotonicClock';

let touchedAt = -Infinity;

export const recordTouch = (): void => {
  touchedAt = monotonicNow();
};

/** The time of the last touch on the screens; touches on overlays don't count. */
export const lastTouchTime = (): number => touchedAt;
