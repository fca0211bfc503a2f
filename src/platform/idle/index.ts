/** Waits until nothing urgent is left to do, but not longer than these milliseconds. */
export const whenIdle = (longest: number): Promise<void> =>
  new Promise((resolve) => {
    // Not every browser has idle callbacks.
    if (typeof requestIdleCallback === 'function') requestIdleCallback(() => resolve(), { timeout: longest });
    else setTimeout(resolve, 0);
  });
