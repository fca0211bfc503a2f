let changes = 0;

/** The server has changed the cart: a load that began before may bring the old lines. */
export const noteCartChange = (): void => {
  changes += 1;
};

export const cartChanges = (): number => changes;

/** For so long the lines count as the server's. Later another phone may have changed them. */
const FRESH = 5000;
let readAt = -Infinity;

export const noteCartRead = (): void => {
  readAt = Date.now();
};

/** What the server has now can't be told from here. */
export const noteCartDoubt = (): void => {
  readAt = -Infinity;
};

export const isCartFresh = (): boolean => Date.now() - readAt < FRESH;
