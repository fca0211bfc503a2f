import { changes } from '@/framework/events/changes';
import { isFresh, monotonicNow } from '@/platform/monotonicClock';

let version = 0;

/** Call it after every change: loads that began before it bring old lines and are repeated. */
export const markCartChanged = (): void => {
  version += 1;
};

export const cartVersion = (): number => version;

/** Milliseconds for which loaded lines are trusted. After that, another phone may have changed them. */
const FRESH_FOR = 5000;
let loadedAt = -Infinity;

export const markCartFresh = (): void => {
  loadedAt = monotonicNow();
};

/** The server's cart may differ from what was loaded, or is being loaded. */
export const markCartStale = (): void => {
  markCartChanged();
  loadedAt = -Infinity;
};

// Lines show prices and stock of the goods.
changes.on('goods', markCartStale);

export const isCartFresh = (): boolean => isFresh(loadedAt, FRESH_FOR);
