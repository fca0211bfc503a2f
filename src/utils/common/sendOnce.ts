import { isRefusal } from '../../framework/api/isRefusal';
import { PendingOperation } from '../pending/PendingOperation';
import { retryOnNetworkError } from './retryOnNetworkError';

/**
 * For calls that must not happen twice, and that nobody may call failed when they were carried out. An answer can get
 * lost after the server has taken the call: `find` then looks for what it was to bring about. As long as that is
 * unclear, the next try looks first and sends only what is missing, also after a new start of the app. `name` tells the
 * call from all others of its user.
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
      // What was refused may have been done on another phone.
      const done = isRefusal(error) ? await retryOnNetworkError(find).catch(() => undefined) : undefined;
      if (!done) throw error;
      return done;
    }
  };
