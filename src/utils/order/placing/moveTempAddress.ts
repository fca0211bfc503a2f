import type { Receiver } from '@/framework/api/records/address';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { endOfPhone } from './findPlaced';

const MAX_HISTORY = 6;

const placeFields = ['name', 'mobile', 'districtID', 'address'] as const;

/**
 * Moves the temporary address into the history, from where it can be reused, once an order has gone there: the next one is
 * for somebody else. `receiver`: the order's, as `SentOrders` has it.
 */
export const moveTempAddress = (receiver?: string): void => {
  const used = Store.get(STATEKEYS.TEMP_ADDRESS);
  if (!used || endOfPhone(used.mobile) !== receiver) return;
  Store.update(STATEKEYS.TEMP_ADDRESS, null);
  const isOther = (address: Receiver): boolean => placeFields.some((field) => address[field] !== used[field]);
  const history = (Store.get(STATEKEYS.TEMP_USER_TEMP_ADDRESSES) ?? []).filter(isOther);
  Store.update(STATEKEYS.TEMP_USER_TEMP_ADDRESSES, [...history.slice(1 - MAX_HISTORY), used]);
};
