import { changes } from '../../../../framework/events/changes';
import { isFresh, monotonicNow } from '../../../../platform/monotonicClock';

let version = 0;

/** The server has changed the cart: a load that began before may bring the old lines. */
export const markCartChanged = (): void => {
  version += 1;
};

export const cartVersion = (): number => version;

/** For so long the lines count as the server's. Later another phone may have changed them. */
const FRESH_FOR = 5000;
let loadedAt = -Infinity;

export const markCartFresh = (): void => {
  loadedAt = monotonicNow();
};

/** What the server has now can't be told from here, nor by a load that is under way. */
export const markCartStale = (): void => {
  markCartChanged();
  loadedAt = -Infinity;
};

// Lines show prices and stock: a cart that comes in sight again reads them anew.
changes.on('goods', markCartStale);

export const isCartFresh = (): boolean => isFresh(loadedAt, FRESH_FOR);
