import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';

/** The stored data of one of the user's stalls. */
export const ownStall = (shopId: number): { shop_name: string; zdid: number } | undefined =>
  [Store.get(STATEKEYS.USER_SHOP_INFO), ...(Store.get(STATEKEYS.USER_SHOP_LIST) || [])].find(
    (stall) => stall?.sid === shopId,
  );
