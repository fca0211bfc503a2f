import { changes } from '../../../../framework/events/changes';
import { isFresh, monotonicNow } from '../../../../platform/monotonicClock';

let changeCount = 0;

/** The server has changed the cart: a load that began before may bring the old lines. */
export const noteCartChange = (): void => {
  changeCount += 1;
};

export const cartChanges = (): number => changeCount;

/** For so long the lines count as the server's. Later another phone may have changed them. */
const FRESH = 5000;
let readAt = -Infinity;

export const noteCartRead = (): void => {
  readAt = monotonicNow();
};

/** What the server has now can't be told from here, nor by a load that is under way. */
export const noteCartDoubt = (): void => {
  noteCartChange();
  readAt = -Infinity;
};

// Lines show prices and stock: a cart that comes in sight again reads them anew.
changes.on('goods', noteCartDoubt);

export const isCartFresh = (): boolean => isFresh(readAt, FRESH);
