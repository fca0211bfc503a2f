import { isRefusal } from '../../framework/api/isRefusal';
import { retryOnNetworkError } from './retryOnNetworkError';
import { pollForResult } from './pollForResult';

/**
 * For changes that may be sent twice: what counts is how things stand afterwards. Where the answer gets lost, or another
 * phone was quicker, `find` tells. What must not happen twice goes by `sendOnce`.
 */
export const sendIdempotent = async <Result>(
  send: () => Promise<Result>,
  find: () => Promise<Result | undefined>,
): Promise<Result> => {
  try {
    return await send();
  } catch (error) {
    const found = await (isRefusal(error) ? retryOnNetworkError(find) : pollForResult(find)).catch(() => undefined);
    if (!found) throw error;
    return found;
  }
};
