import { isRefusal } from '../../framework/api/isRefusal';
import { askAgain } from './askAgain';
import { lookFor } from './lookFor';

/** What was sent without anybody knowing what has become of it. */
const unclear = new Set<string | symbol>();

/**
 * For calls that must not happen twice, and that nobody may call failed when they were carried out. An answer can get
 * lost after the server has taken the call: `find` then looks for what it was to bring about. As long as that is
 * unclear, the next try looks first and sends only what is missing. Where each press makes a sender of its own, or the
 * screen may be left and opened again, `what` names the call among all that the app sends, and they remember together.
 */
export const sendOnce =
  <Result>(
    send: () => Promise<Result>,
    find: () => Promise<Result | undefined>,
    what: string | symbol = Symbol('this sender'),
  ): (() => Promise<Result>) =>
  async () => {
    const look = () => askAgain(find);
    const taken = unclear.has(what) ? await look() : undefined;
    if (taken) {
      unclear.delete(what);
      return taken;
    }
    unclear.add(what);
    let result: Result;
    try {
      result = await send();
    } catch (error) {
      // What was refused may have been done on another phone.
      const done = await (isRefusal(error) ? look() : lookFor(look)).catch(() => undefined);
      if (!done) throw error;
      result = done;
    }
    unclear.delete(what);
    return result;
  };
