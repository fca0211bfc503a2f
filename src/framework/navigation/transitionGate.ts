/**
 * Milliseconds that a transition can take at most. The navigation library reports no end for one that was interrupted
 * or ran in a hidden window; without this limit, navigation would stay blocked for ever.
 */
const LONGEST_TRANSITION = 900;

/** Allows one screen transition at a time, and lets others wait for its end. */
export const createTransitionGate = () => {
  let isClosed = false;
  let waiting: (() => void)[] = [];
  let timer: ReturnType<typeof setTimeout> | undefined;

  const open = (): void => {
    clearTimeout(timer);
    isClosed = false;
    const released = waiting.reverse();
    waiting = [];
    released.forEach((resolve) => resolve());
  };

  return {
    isClosed: () => isClosed,
    open,
    close(): void {
      isClosed = true;
      clearTimeout(timer);
      timer = setTimeout(open, LONGEST_TRANSITION);
    },
    wait: (): true | Promise<void> => !isClosed || new Promise<void>((resolve) => waiting.push(resolve)),
  };
};
