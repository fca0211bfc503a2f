import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { getInvalidShopList } from '@/utils/shop/ownStalls';
import { getUserShopInfo } from '@/utils/shop/getUserShopInfo';
import { loadOwnStalls, refreshBadges } from '../info/userInfo';

/** Reloads the acting stall and the list of the user's stalls. */
export const refreshStall = async (): Promise<void> => {
  await Promise.all([getUserShopInfo(Store.get(STATEKEYS.USER_SHOP_INFO)?.sid), loadOwnStalls(), getInvalidShopList()]);
  refreshBadges();
};
