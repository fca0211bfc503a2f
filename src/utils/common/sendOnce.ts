import { askAgain } from './askAgain';

/**
 * For calls that must not happen twice. An answer can get lost after the server has taken the call: `find` then looks
 * for what it was to bring about. As long as that is unclear, the next try looks first and sends only what is missing.
 */
export const sendOnce = <Result extends object>(
  send: () => Promise<Result>,
  find: () => Promise<Result | undefined>,
): (() => Promise<Result>) => {
  let isUnclear = false;
  return async () => {
    const taken = isUnclear ? await askAgain(find) : undefined;
    if (taken) return taken;
    try {
      return await send();
    } catch (error) {
      isUnclear = true;
      const done = await askAgain(find).catch(() => undefined);
      if (done) return done;
      throw error;
    }
  };
};
