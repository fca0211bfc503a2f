import { Request } from '../../framework/session/Request';

/** Milliseconds in which further presses are ignored after a handler that returns no promise. */
const COOLDOWN = 500;
/** Milliseconds. No request takes this long: a promise that never settles must not disable the button for ever. */
const TIMEOUT = 60_000;

/** Ignores a press while the previous one is still being handled: a double tap must not pay, send or open twice. */
export const createPressGuard = (cooldown = COOLDOWN) => {
  let running: object | undefined;
  return (press: () => unknown): void => {
    if (running) return;
    const run = (running = {});
    const release = (): void => {
      if (running === run) running = undefined;
      Request.runningPresses.delete(run);
    };
    let result: unknown;
    try {
      result = press();
    } catch (error) {
      release();
      throw error;
    }
    if (result instanceof Promise) {
      const timer = setTimeout(release, TIMEOUT);
      Request.runningPresses.add(run);
      void result.finally(() => {
        clearTimeout(timer);
        release();
      });
    } else if (cooldown > 0) setTimeout(release, cooldown);
    else release();
  };
};
