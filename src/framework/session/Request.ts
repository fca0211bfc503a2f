import type { Session } from './Session';

/** The state that all requests and login screens share. */
export class Request {
  /** Undefined until it is restored at start-up. */
  static iSession?: Session;
  /** Set while a login screen is open. */
  static disabledTimeout = false;
  /** Handlers of presses that are still running: the user is waiting for their requests. */
  static readonly runningPresses = new Set<object>();
}
