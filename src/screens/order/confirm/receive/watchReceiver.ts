import type { Address } from '@/framework/api/records/address';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';

/** Reports the receiver that the address screens have put into the Store. */
export const watchReceiver = (onChange: (receiver: Address | undefined) => void): (() => void) => {
  let previous = Store.getStored(STATEKEYS.ORDER_CONFIRM_RECIEVER);
  return Store.subscribe(() => {
    const stored = Store.getStored(STATEKEYS.ORDER_CONFIRM_RECIEVER);
    if (stored === previous) return;
    previous = stored;
    // A cleared key reads as an empty text.
    onChange(Store.get(STATEKEYS.ORDER_CONFIRM_RECIEVER) || undefined);
  });
};
