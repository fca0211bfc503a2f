import { updateDaifaCartCount } from './cartCount';
import { updateFns } from './updateFns';

/** Refreshes the cart that can be seen, or without one its badge. Call it after every change of the cart. */
export const updateDaifaCartList = async (): Promise<void> => {
  const refresh = updateFns.at(-1);
  if (refresh) await refresh();
  else void updateDaifaCartCount();
};
