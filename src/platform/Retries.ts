import { monotonicNow } from './monotonicClock';

/** Milliseconds. A service that is overloaded may take connections and end them at once. */
const LASTING = 10_000;

/** A time near the given one, another one on each phone: they mustn't all come at once. */
export const spread = (time: number): number => time * (0.5 + Math.random());

/** Seconds between the attempts to open a lost line again. In market halls most breaks last a few. */
export const LINE_WAITS = [3, 3, 3, 5, 8, 12, 20, 30];

/**
 * Tries again what has failed: soon at first, then after longer and longer waits. When a service fails, all phones notice
 * it in the same moment. They mustn't come back together.
 */
export class Retries {
  /** In a row. */
  failures = 0;
  private timer?: ReturnType<typeof setTimeout>;
  private endsAt = 0;
  private succeededAt?: number;

  /** `waits` are in seconds, on average; the last one is repeated. */
  constructor(
    private readonly waits: readonly number[],
    private readonly tryAgain: () => unknown,
  ) {}

  /** Timers stand still while the phone sleeps: for whoever wakes it, the wait may be over before they run. */
  get isWaiting(): boolean {
    return this.timer !== undefined && monotonicNow() < this.endsAt;
  }

  onFailure = (): void => {
    this.hold();
    if (this.succeededAt !== undefined && monotonicNow() - this.succeededAt > LASTING) this.failures = 0;
    this.succeededAt = undefined;
    const seconds = this.waits[this.failures] ?? this.waits.at(-1) ?? 0;
    const wait = spread(seconds * 1000);
    this.failures += 1;
    this.endsAt = monotonicNow() + wait;
    this.timer = setTimeout(this.now, wait);
  };

  onSuccess = (): void => {
    this.hold();
    this.succeededAt = monotonicNow();
  };

  /** Waits no longer, if it does: the phone has another network, or its user is back. */
  now = (): void => {
    if (this.timer === undefined) return;
    this.hold();
    this.tryAgain();
  };

  /** Somebody else is trying. */
  hold(): void {
    clearTimeout(this.timer);
    this.timer = undefined;
  }

  /** What has failed isn't wanted any more. */
  stop(): void {
    this.hold();
    this.failures = 0;
    this.succeededAt = undefined;
  }
}
