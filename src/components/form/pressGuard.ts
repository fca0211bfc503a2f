/** How long a handler that gives no promise holds back the next press. */
const HOLD = 500;

/** Runs a press unless the last one is still at work: a double tap must not pay, send or open twice. */
export const createPressGuard = () => {
  let isBusy = false;
  const release = (): void => {
    isBusy = false;
  };
  return (press: () => unknown): void => {
    if (isBusy) return;
    isBusy = true;
    let result: unknown;
    try {
      result = press();
    } catch (error) {
      release();
      throw error;
    }
    if (result instanceof Promise) void result.finally(release);
    else setTimeout(release, HOLD);
  };
};
