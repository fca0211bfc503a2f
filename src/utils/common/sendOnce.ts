import { isRefusal } from '../../framework/api/isRefusal';
import { PendingOperation } from '../pending/PendingOperation';
import { retryOnNetworkError } from './retryOnNetworkError';

/**
 * For requests that must not be carried out twice, nor be reported as failed when they were carried out. If an answer is
 * lost, `find` checks for the result. While that is unclear, the next attempt checks first and sends only if nothing was
 * found, also after a restart of the app. `name` identifies the request among all of the user's. Where two requests with
 * one name can differ, `find` gets the `note` of the one that it looks for.
 */
export const sendOnce =
  <Result, Note = undefined>(
    send: () => Promise<Result>,
    find: (note: Note) => Promise<Result | undefined>,
    name: string,
    ...[note]: undefined extends Note ? [] : [note: Note]
  ): (() => Promise<Result>) =>
  async () => {
    const operation = new PendingOperation(name, find);
    const earlier = await operation.findLastOutcome();
    if (earlier?.result) return earlier.result;
    try {
      return await operation.run(note as Note, send);
    } catch (error) {
      // A refused request may have been carried out before, from another phone.
      const done = isRefusal(error)
        ? await retryOnNetworkError(() => find(note as Note)).catch(() => undefined)
        : undefined;
      if (!done) throw error;
      return done;
    }
  };
