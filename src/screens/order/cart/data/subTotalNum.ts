import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';

/** Lowers the number of lines on the cart's badge. */
export const subTotalNum = (count = 1): void => {
  const length = Number(Store.get(STATEKEYS.ORDER_LIST_LENGTH)) || 0;
  Store.update(STATEKEYS.ORDER_LIST_LENGTH, Math.max(0, length - count));
};
