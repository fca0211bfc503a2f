import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';

/** The count in a tab's badge: lines in the purchase cart, unread messages. */
export const tabCount = (type: string): number => {
  if (type === 'cart') return Number(Store.get(STATEKEYS.ORDER_LIST_LENGTH)) || 0;
  if (type !== 'notification') return 0;
  const captions = Store.get(STATEKEYS.MSG_CAPTION) || [];
  return captions.reduce((sum, { unread_count }) => sum + (Number(unread_count) || 0), 0);
};
