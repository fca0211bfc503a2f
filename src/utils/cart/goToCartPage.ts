import { Navigator } from '../../framework/navigation/Navigator';
import { currentPage } from '../../framework/navigation/Page';
import { Store } from '../../framework/store/Store';
import { STATEKEYS } from '../../framework/store/stateKeys';
import { goNextWithAuthed } from '../user/goNextWithAuthed';

const isCartBelow = (): boolean => {
  const previous = Navigator.getNavigationState().routes?.at(-2)?.name;
  if (previous === 'ROUTES_MAIN') return Store.get(STATEKEYS.NAV_ACTIVATED) === 'cart';
  return previous === 'ROUTES_CART';
};

/** Opens the cart, or goes back to it when this screen was opened from there. */
export const goToCartPage = async (): Promise<void> => {
  if (isCartBelow()) return Navigator.back();
  const page = currentPage();
  try {
    await goNextWithAuthed();
    page.to('ROUTES_CART');
  } catch (error) {
    console.log('进货车未打开', error);
  }
};
