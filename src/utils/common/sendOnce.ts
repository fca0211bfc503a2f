import { isRefusal } from '../../framework/api/isRefusal';
import { PendingOperation } from '../pending/PendingOperation';
import { retryOnNetworkError } from './retryOnNetworkError';

/**
 * For requests that must not be carried out twice, nor be reported as failed when they were carried out. If an answer is
 * lost, `find` checks for the result. While that is unclear, the next attempt checks first and sends only if nothing was
 * found, also after a restart of the app. `name` identifies the request among all of the user's.
 */
export const sendOnce =
  <Result>(
    send: () => Promise<Result>,
    find: () => Promise<Result | undefined>,
    name: string,
  ): (() => Promise<Result>) =>
  async () => {
    const operation = new PendingOperation(name, find);
    const earlier = await operation.findLastOutcome();
    if (earlier?.result) return earlier.result;
    try {
      return await operation.run(undefined, send);
    } catch (error) {
      // A refused request may have been carried out before, from another phone.
      const done = isRefusal(error) ? await retryOnNetworkError(find).catch(() => undefined) : undefined;
      if (!done) throw error;
      return done;
    }
  };
