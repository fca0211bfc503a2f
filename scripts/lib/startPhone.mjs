import { readFileSync } from 'node:fs';
import { createContext, runInContext } from 'node:vm';

const host = new URL('./phone/host.js', import.meta.url);

/** An hour of the phone's time, which passes in seconds. */
const PATIENCE = 3_600_000;

/**
 * Runs an Android bundle as Android does until it draws an awaited text. `phone` is described in `phone/host.js`. Gives
 * whether the text was seen, the time by the phone's clock, and what went wrong.
 */
export const startPhone = async (bundle, isAwaited, phone = {}) => {
  const globals = {
    phone: { stored: {}, secured: {}, isAwaited, ...phone },
    // The host waits by a clock of its own.
    setTimeout: setImmediate,
    btoa,
    atob,
    TextEncoder,
  };
  const context = createContext(globals);
  try {
    for (const file of [host, bundle]) runInContext(readFileSync(file, 'utf8'), context, { filename: String(file) });
    return await new Promise((resolve) => globals.phone.start(phone.until ?? PATIENCE, resolve));
  } catch (error) {
    return { isSeen: false, clock: 0, errors: [error.stack] };
  }
};
