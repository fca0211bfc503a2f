import { ApiClient } from '../../../../framework/api/ApiClient';
import { isNetworkConnected } from '../../../../framework/api/Network';
import { CONSTANTS } from '../../../../framework/config/constants';
import { changes } from '../../../../framework/events/changes';
import { Store } from '../../../../framework/store/Store';
import { STATEKEYS } from '../../../../framework/store/stateKeys';
import type { SkuGoods } from '../SkuGoods';
import type { ChosenSku } from './chosenSkus';
import { toCartGoods } from './toOrderLines';

/** The request may have arrived all the same. Who is told to try again would then buy twice. */
const UNANSWERED = '网络不稳定，商品可能已加入，请先查看进货车';

const isUnanswered = async (error: unknown): Promise<boolean> => {
  const code = (error as { code?: number } | undefined)?.code;
  if (code === CONSTANTS.APIS_TIMEOUT_LIMIT) return true;
  return code === CONSTANTS.NETWORK_ERROR_CODE && isNetworkConnected();
};

/** Adds the chosen pieces to those that are in the cart. */
export const putIntoCart = async (goods: SkuGoods, lines: readonly ChosenSku[]): Promise<void> => {
  const goodsInfos = toCartGoods(goods, lines);
  try {
    await ApiClient.cart.putCartItem({ goodsInfos, siteID: Number(goods.zdid), appendType: 'append' });
  } catch (error) {
    throw (await isUnanswered(error)) ? new Error(UNANSWERED, { cause: error }) : error;
  }
  if (String(Store.get(STATEKEYS.SITE_CART_SITE)?.zdid) !== String(goods.zdid)) return;
  // The pieces are in the cart, whatever becomes of its picture on this phone.
  changes.emit('cart');
};
