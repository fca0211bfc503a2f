import { Store } from '../../framework/store/Store';
import { STATEKEYS } from '../../framework/store/stateKeys';

/** Whoever shares a stall of their own, or its goods, earns points for it. */
export const isOwnStall = (stall?: number | string): boolean =>
  Boolean(Store.get(STATEKEYS.USER_SHOP_LIST)?.some(({ sid }) => String(sid) === String(stall)));
