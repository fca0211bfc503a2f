import type { Site } from '../../framework/api/records/site';
import { changes } from '../../framework/events/changes';
import { Store } from '../../framework/store/Store';
import { STATEKEYS } from '../../framework/store/stateKeys';

/** Switches to the cart of another site, which is empty until it has loaded. */
export const onCartSiteChanged = (site: Site): void => {
  Store.update(STATEKEYS.SITE_CART_SITE, site);
  Store.update(STATEKEYS.ORDER_LIST, []);
  Store.update(STATEKEYS.ORDER_LIST_INVALID, []);
  Store.update(STATEKEYS.ORDER_LIST_LENGTH, 0);
  changes.emit('cart');
};
