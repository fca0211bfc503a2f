import type { Session } from './Session';

/** Holds what every request and every login screen share. */
export class Request {
  /** Absent until start-up restores it. */
  static iSession?: Session;
  /** Set while a login screen is open. */
  static disabledTimeout = false;
  /** How many presses are still at work: the user waits for what they call. */
  static runningPresses = 0;
}
