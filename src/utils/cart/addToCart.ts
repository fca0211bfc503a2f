import { ApiClient } from '../../framework/api/ApiClient';
import type { CartGoods } from '../../framework/api/records/cart';
import { changes } from '../../framework/events/changes';
import { Store } from '../../framework/store/Store';
import { STATEKEYS } from '../../framework/store/stateKeys';
import { isAnswerLost } from '../common/isAnswerLost';

/** The request may have been carried out: asking the user to try again could lead to a double purchase. */
const UNANSWERED = '网络不稳定，商品可能已加入，请先查看进货车';

/** Adds pieces to a site's cart. */
export const addToCart = async (siteID: number, goodsInfos: CartGoods[]): Promise<void> => {
  // The goods are in the cart, even if this phone can't reload it.
  const notifyCartChanged = (): void => {
    if (Store.get(STATEKEYS.SITE_CART_SITE)?.zdid === siteID) changes.emit('cart');
  };
  // Without a network nothing leaves the phone. One that is lost later may have carried the request.
  const isOffline = Store.get(STATEKEYS.IS_NONE_NETWORK);
  try {
    await ApiClient.cart.putCartItem({ goodsInfos, siteID, appendType: 'append' });
  } catch (error) {
    if (isOffline || !isAnswerLost(error)) throw error;
    notifyCartChanged();
    throw new Error(UNANSWERED, { cause: error });
  }
  notifyCartChanged();
};
