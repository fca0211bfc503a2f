import type { Session } from './Session';

/** Holds what every request and every login screen share. */
export class Request {
  /** Absent until start-up restores it. */
  static iSession?: Session;
  /** Set while a login screen is open. */
  static disabledTimeout = false;
  /** Presses that are still at work: the user waits for what they call. */
  static readonly runningPresses = new Set<object>();
}
