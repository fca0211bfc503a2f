import { ApiClient } from '../../../framework/api/ApiClient';
import { promiseRetry } from '../../../framework/api/promiseRetry';
import type { SentOrder } from './PlacingRecord';
import { changes } from '../../../framework/events/changes';

/** Takes ordered goods out of the cart. False when that failed: then it has to be made up for. */
export const clearOrdered = async (orders: readonly SentOrder[]): Promise<boolean> => {
  const ids = orders.flatMap(({ cartIds }) => cartIds);
  if (ids.length === 0) return true;
  try {
    // Lines that are gone already don't matter, so it may be asked again.
    await promiseRetry(() => ApiClient.cart.deleteCartItems({ ids }), { interval: 500, max_tries: 3 });
  } catch (error) {
    console.log('已下单商品未移出进货车', error);
    return false;
  }
  changes.emit('cart');
  return true;
};
