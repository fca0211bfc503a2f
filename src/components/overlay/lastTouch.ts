import { monotonicNow } from '../../platform/monotonicClock';

let at = -Infinity;

export const noteTouch = (): void => {
  at = monotonicNow();
};

/** When the screens were touched last: somebody is at work then. Dialogs and tips don't count. */
export const lastTouch = (): number => at;
