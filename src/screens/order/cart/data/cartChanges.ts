let changes = 0;

/** The server has changed the cart: a load that began before may bring the old lines. */
export const noteCartChange = (): void => {
  changes += 1;
};

export const cartChanges = (): number => changes;
