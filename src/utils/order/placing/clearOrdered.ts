import { ApiClient } from '../../../framework/api/ApiClient';
import { promiseRetry } from '../../../framework/api/promiseRetry';
import { RESPONSE_CODE } from '../../../framework/api/responseCodes';
import { toRequestError } from '../../../framework/api/toRequestError';
import { changes } from '../../../framework/events/changes';

/** Takes ordered goods out of the cart. False when that failed: then it has to be made up for. */
export const clearOrdered = async (ids: number[]): Promise<boolean> => {
  if (ids.length === 0) return true;
  try {
    // Lines that are gone already don't matter, so it may be asked again.
    await promiseRetry(() => ApiClient.cart.deleteCartItems({ ids }), {
      interval: 500,
      max_tries: 3,
      throw_original: true,
    });
  } catch (error) {
    console.log('已下单商品未移出进货车', error);
    // Lines that the platform won't delete are another phone's doing: it would refuse them for ever.
    if (toRequestError(error).code !== RESPONSE_CODE.RESPONSE_ERROR) return false;
  }
  changes.emit('cart');
  return true;
};
