import type { Site } from '../../framework/api/records/site';
import { Store } from '../../framework/store/Store';
import { STATEKEYS } from '../../framework/store/stateKeys';
import { updateDaifaCartList } from './updateDaifaCartList';

/** Turns to the cart of another site. What the last one held is gone from the screen at once. */
export const onCartSiteChanged = (site: Site): Promise<void> => {
  Store.update(STATEKEYS.SITE_CART_SITE, site);
  Store.update(STATEKEYS.ORDER_LIST, []);
  Store.update(STATEKEYS.ORDER_LIST_INVALID, []);
  Store.update(STATEKEYS.ORDER_LIST_LENGTH, 0);
  return updateDaifaCartList();
};
