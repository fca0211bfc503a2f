import { ApiClient } from '../../../framework/api/ApiClient';
import { promiseRetry } from '../../../framework/api/promiseRetry';
import { RESPONSE_CODE } from '../../../framework/api/responseCodes';
import { toRequestError } from '../../../framework/api/toRequestError';
import { changes } from '../../../framework/events/changes';
import { PendingEntry } from '../../pending/PendingEntry';

const orderedLines = (): PendingEntry<number[]> => new PendingEntry('ordered cart lines');

/** Remembers ordered cart lines until they have been deleted from the cart. */
export const saveOrderedLines = async (ids: readonly number[]): Promise<void> => {
  const entry = orderedLines();
  const saved = (await entry.read()) ?? [];
  if (ids.some((id) => !saved.includes(id))) await entry.write([...new Set([...saved, ...ids])]);
};

/** Deletes ordered lines from the cart. After a failure it is tried again the next time. */
export const clearOrdered = async (): Promise<void> => {
  const entry = orderedLines();
  const ids = await entry.read();
  if (!ids) return;
  try {
    // Deleting lines that are already gone does no harm, so it can be retried.
    await promiseRetry(() => ApiClient.cart.deleteCartItems({ ids }), {
      interval: 500,
      max_tries: 3,
      throw_original: true,
    });
  } catch (error) {
    console.log('已下单商品未移出进货车', error);
    // When the platform refuses, another phone has deleted the lines already: retrying would never succeed.
    if (toRequestError(error).code !== RESPONSE_CODE.RESPONSE_ERROR) return;
  }
  await entry.remove();
  changes.emit('cart');
};
