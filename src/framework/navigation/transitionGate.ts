/**
 * Longest time that a transition can take. The navigation library reports no end for a move that was cut short or
 * ran in a hidden window; without this limit the app would then never move again.
 */
const LONGEST_TRANSITION = 900;

/** Lets one screen transition run at a time; whoever must act after it waits for its end. */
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
