import { isRefusal } from '../../framework/api/isRefusal';
import { EarlierSent } from '../pending/EarlierSent';
import { PendingOperation } from '../pending/PendingOperation';
import { retryOnNetworkError } from './retryOnNetworkError';

/** What people may have changed since an earlier attempt whose answer was lost. */
export interface Sending {
  name: string;
  /** All that is sent. Only the same counts as done. */
  content: unknown;
  /** Says that the earlier one exists as it was, and what people can do. */
  ifOtherExists: string;
}

/**
 * For requests that must not be carried out twice, nor be reported as failed when they were carried out. If an answer is
 * lost, `find` checks for the result. While that is unclear, the next attempt checks first and sends only if nothing was
 * found, also after a restart of the app. The name identifies the request among all of the user's; where people can
 * change what it sends, give a `Sending`: if another one was carried out, it fails with `EarlierSent`. Where two requests
 * with one name can differ, `find` gets the `note` of the one that it looks for.
 *
 * After a refusal `find` looks, too, for what another phone has done: it must take nothing similar for this request.
 */
export const sendOnce =
  <Result, Note = undefined>(
    send: () => Promise<Result>,
    find: (note: Note) => Promise<Result | undefined>,
    request: string | Sending,
    ...[note]: undefined extends Note ? [] : [note: Note]
  ): (() => Promise<Result>) =>
  async () => {
    const { name, content, ifOtherExists } =
      typeof request === 'string' ? { name: request, content: undefined, ifOtherExists: '' } : request;
    // Earlier versions of the app stored no note for some requests.
    const operation = new PendingOperation(name, (sent?: Note) => find(sent ?? (note as Note)));
    const earlier = await operation.findLastOutcome(content);
    if (earlier?.result && earlier.isOther) throw new EarlierSent(ifOtherExists, earlier.result);
    if (earlier?.result) return earlier.result;
    try {
      return await operation.run(note as Note, send, content);
    } catch (error) {
      // A refused request may have been carried out before, from another phone.
      const done = isRefusal(error)
        ? await retryOnNetworkError(() => find(note as Note)).catch(() => undefined)
        : undefined;
      if (!done) throw error;
      return done;
    }
  };
