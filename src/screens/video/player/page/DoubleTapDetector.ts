import { monotonicNow } from '@/platform/monotonicClock';

const DOUBLE_TAP = 300;
/** A single tap waits for a second one. */
const TAP_DELAY = 350;

/** Distinguishes single taps from double ones. */
export class DoubleTapDetector {
  private last = 0;
  private timer?: ReturnType<typeof setTimeout>;

  tap(onSingle: () => void, onDouble: () => void): void {
    const now = monotonicNow();
    const isDouble = now - this.last < DOUBLE_TAP;
    this.last = now;
    this.cancel();
    if (isDouble) onDouble();
    else this.timer = setTimeout(onSingle, TAP_DELAY);
  }

  /** Drops a single tap that is still waiting for a second one. */
  cancel(): void {
    clearTimeout(this.timer);
  }
}
