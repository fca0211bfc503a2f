import { ApiClient } from '../../framework/api/ApiClient';
import { isNetworkConnected } from '../../framework/api/Network';
import type { CartGoods } from '../../framework/api/records/cart';
import { CONSTANTS } from '../../framework/config/constants';
import { changes } from '../../framework/events/changes';
import { Store } from '../../framework/store/Store';
import { STATEKEYS } from '../../framework/store/stateKeys';

/** The request may have been carried out: asking the user to try again could lead to a double purchase. */
const UNANSWERED = '网络不稳定，商品可能已加入，请先查看进货车';

const isUnanswered = async (error: unknown): Promise<boolean> => {
  const code = (error as { code?: number } | undefined)?.code;
  if (code === CONSTANTS.APIS_TIMEOUT_LIMIT) return true;
  return code === CONSTANTS.NETWORK_ERROR_CODE && isNetworkConnected();
};

/** Adds pieces to a site's cart. */
export const addToCart = async (siteID: number, goodsInfos: CartGoods[]): Promise<void> => {
  // The goods are in the cart, even if this phone can't reload it.
  const notifyCartChanged = (): void => {
    if (Store.get(STATEKEYS.SITE_CART_SITE)?.zdid === siteID) changes.emit('cart');
  };
  try {
    await ApiClient.cart.putCartItem({ goodsInfos, siteID, appendType: 'append' });
  } catch (error) {
    if (!(await isUnanswered(error))) throw error;
    notifyCartChanged();
    throw new Error(UNANSWERED, { cause: error });
  }
  notifyCartChanged();
};
