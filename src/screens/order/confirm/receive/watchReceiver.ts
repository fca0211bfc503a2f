import type { Address } from '../../../../framework/api/records/address';
import { Store } from '../../../../framework/store/Store';
import { STATEKEYS } from '../../../../framework/store/stateKeys';

/** The address screens leave there whom the buyer has chosen. */
export const watchReceiver = (onChange: (receiver: Address | undefined) => void): (() => void) => {
  let seen = Store.getStored(STATEKEYS.ORDER_CONFIRM_RECIEVER);
  return Store.subscribe(() => {
    const stored = Store.getStored(STATEKEYS.ORDER_CONFIRM_RECIEVER);
    if (stored === seen) return;
    seen = stored;
    onChange(Store.get(STATEKEYS.ORDER_CONFIRM_RECIEVER) ?? undefined);
  });
};
