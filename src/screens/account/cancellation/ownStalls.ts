import type { OwnStallRow, StallApplicationRow } from '@/framework/api/records/seller';
import { CREATE_SHOP_TYPE } from '@/framework/config/enums/goods';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';
import { getInvalidShopList, getInvalidShopListByState, getShopList } from '@/utils/shop/ownStalls';

/** Both show their own errors. */
export const loadOwnStalls = async (): Promise<void> => {
  await Promise.all([getShopList(), getInvalidShopList()]);
};

/** The user's stalls, then those under review. Undefined until they are loaded. */
export const getOwnStalls = (): (OwnStallRow | StallApplicationRow)[] | undefined => {
  const stalls = Store.get(STATEKEYS.USER_SHOP_LIST);
  return stalls ? [...stalls, ...getInvalidShopListByState(CREATE_SHOP_TYPE.checking)] : undefined;
};
