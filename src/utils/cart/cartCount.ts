import { ApiClient } from '../../framework/api/ApiClient';
import { Store } from '../../framework/store/Store';
import { STATEKEYS } from '../../framework/store/stateKeys';
import { checkLogin } from '../user/checkLogin';
import { forThisUser } from '../user/forThisUser';

type SiteId = number | string | undefined;

const cartSite = (): SiteId => Store.get(STATEKEYS.SITE_CART_SITE)?.zdid;

/** Nothing (`null`) once a question has failed. An answer for any other site comes too late. */
let lastAsked: SiteId | null = null;

/** Brings the badge of the cart up to date. Never fails; without a count the cart shows as empty. */
export const updateDaifaCartCount = async (site: SiteId = cartSite()): Promise<void> => {
  if (!(await checkLogin())) return;
  lastAsked = site;
  try {
    const { data } = await forThisUser(ApiClient.cart.getCartCount());
    if (site !== lastAsked) return;
    const count = data?.find(({ siteID }) => String(siteID) === String(site))?.count;
    Store.update(STATEKEYS.ORDER_LIST_LENGTH, count ?? 0);
  } catch (error) {
    console.log('进货车数量读取失败', error);
    if (site !== lastAsked) return;
    Store.update(STATEKEYS.ORDER_LIST, []);
    Store.update(STATEKEYS.ORDER_LIST_LENGTH, 0);
    lastAsked = null;
  }
};

export const getDaifaCartCount = (): number => Number(Store.get(STATEKEYS.ORDER_LIST_LENGTH)) || 0;
