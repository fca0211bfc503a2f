import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';

/** The role in which the user acts: as a buyer, or as one of their stalls. */
export const USER_ROLE = { user: 'user', shop: 'shop' } as const;

/** The stall that the user acts as; undefined for a buyer. */
export const getUserShopId = (): number | undefined => {
  if (Store.get(STATEKEYS.USER_SELECTED_ROLE) !== USER_ROLE.shop) return undefined;
  return Store.get(STATEKEYS.USER_SHOP_INFO)?.sid || Store.get(STATEKEYS.USER_SHOP_LIST)?.[0]?.sid;
};

/** Called when the role changes: 1 buyer, 2 stall. The platform needs no request for it. */
export const putUserChangeRole = (role: 1 | 2): void => console.log('切换身份', role);
