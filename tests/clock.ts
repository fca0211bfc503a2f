import { beforeEach, vi } from 'vitest';
import { hasPendingRequests } from '@/framework/api/exchange/pendingRequests';
import { WAIT_TIMEOUT } from './waitTimeout';

/** Longer than what the app does a moment later: saving, ending a move, letting the next press through. */
const FOLLOW_UP_TIME = 1000;

/** Longer than modules cache an answer that soon expires: that of one test must not reach the next. */
const TIME_BETWEEN_TESTS = 120_000;

/** No request takes longer. */
const LONGEST_ANSWER = 120_000;

/** Milliseconds that pass at once, at most as often as a turn of the event loop ends. */
const STEP = 20;

/** In which a person answers for Alipay and other apps. React doesn't draw them, so `cleanup` leaves them open. */
const phoneDialogs = (): HTMLElement[] => [...document.querySelectorAll<HTMLElement>('body > dialog')];

let now = 0;
let turn = 0;

/** Time passes much faster than outside, but none while code is being loaded. */
const runTime = async (own: number): Promise<void> => {
  while (own === turn) {
    await vi.dynamicImportSettled();
    if (own === turn && vi.isFakeTimers()) vi.advanceTimersByTime(STEP);
  }
};

/** The app's time in tests. It passes by itself, but only while the test gets its turn: a busy machine hurries nobody. */
export const clock = {
  start(): void {
    // Modules that files share remember when they last did something: it's later in every test than in the ones before.
    now = Math.max(now, Date.now());
    vi.useFakeTimers({ now, toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'Date'] });
    vi.setTimerTickMode('interval', 5);
  },

  /** For files whose tests wait long. Called at their head: what lasts a few moments only may be over there at once. */
  hurry(): void {
    beforeEach(() => {
      vi.setTimerTickMode('manual');
      turn += 1;
      void runTime(turn);
    });
  },

  /** The phone is awake: its uptime passes with the app's time. From where it is: one that leaps makes clocks coarse. */
  stayAwake(): void {
    const begun = performance.now() - Date.now();
    vi.spyOn(performance, 'now').mockImplementation(() => begun + Date.now());
  },

  /** A test that has a clock of its own moves it by itself. */
  leave(): void {
    turn += 1;
  },

  /** Lets what the test has left running come to its end; one that ran out of time may still wait for something. */
  async stop(hasFailed: boolean): Promise<void> {
    if (vi.isFakeTimers()) {
      await vi.advanceTimersByTimeAsync(hasFailed ? WAIT_TIMEOUT : 0);
      let waited = 0;
      do {
        for (const dialog of phoneDialogs()) dialog.dispatchEvent(new Event('cancel'));
        // A busy machine takes long to load code, which may then open something or ask the platform.
        await vi.dynamicImportSettled();
        await vi.advanceTimersByTimeAsync(FOLLOW_UP_TIME);
        waited += FOLLOW_UP_TIME;
      } while ((hasPendingRequests() || phoneDialogs().length > 0) && waited < LONGEST_ANSWER);
    }
    now = Math.max(now, Date.now()) + TIME_BETWEEN_TESTS;
    turn += 1;
    vi.useRealTimers();
  },
};
