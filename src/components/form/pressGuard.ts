import { useContext, useState } from 'react';
import { Request } from '@/framework/session/Request';
import { RowKey } from '../overlay/PressGate';

/** Milliseconds in which further presses are ignored after a handler that returns no promise. */
const COOLDOWN = 500;
/** Milliseconds. No request takes this long: a promise that never settles must not disable the button for ever. */
const TIMEOUT = 60_000;

/** Ignores a press while the previous one is still being handled: a double tap must not pay, send or open twice. */
export const createPressGuard = (cooldown = COOLDOWN) => {
  let running: { row?: string } | undefined;
  return (press: () => unknown, row?: string): void => {
    if (running && running.row === row) return;
    const run = (running = { row });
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

/** The same for a button. Where a list draws another row in its views, that doesn't wait for what was pressed before. */
export const usePressGuard = (cooldown?: number) => {
  const [guard] = useState(() => createPressGuard(cooldown));
  const row = useContext(RowKey);
  return (press: () => unknown): void => guard(press, row);
};
