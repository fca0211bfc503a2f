import { isRefusal } from '../../framework/api/isRefusal';
import { askAgain } from './askAgain';
import { lookFor } from './lookFor';

/**
 * For changes that may be sent twice: what counts is how things stand afterwards. Where the answer gets lost, or another
 * phone was quicker, `find` tells. What must not happen twice goes by `sendOnce`.
 */
export const applyChange = async <Result>(
  send: () => Promise<Result>,
  find: () => Promise<Result | undefined>,
): Promise<Result> => {
  try {
    return await send();
  } catch (error) {
    const found = await (isRefusal(error) ? askAgain(find) : lookFor(find)).catch(() => undefined);
    if (!found) throw error;
    return found;
  }
};
