import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';

/** Whether sharing a stall, or its goods, earns points: only the user's own stalls do. */
export const isOwnStall = (stall?: number | string): boolean =>
  Boolean(Store.get(STATEKEYS.USER_SHOP_LIST)?.some(({ sid }) => String(sid) === String(stall)));
