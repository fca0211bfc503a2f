import { askAgain } from './askAgain';
import { isRefusal } from './isRefusal';
import { lookFor } from './lookFor';

/** What was sent without anybody knowing what has become of it. */
const unclear = new Set<string>();

/**
 * For calls that must not happen twice, and that nobody may call failed when they were carried out. An answer can get
 * lost after the server has taken the call: `find` then looks for what it was to bring about. As long as that is
 * unclear, the next try looks first. `what` names it among all that the app sends, so a screen that was left and opened
 * again remembers as well.
 */
export const sendOnce = async <Result>(
  what: string,
  send: () => Promise<Result>,
  find: () => Promise<Result | undefined>,
): Promise<Result> => {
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
