/** Milliseconds that a live stream may stall, and that it may take to its first frame. */
const MAX_STALL = 5000;
const MAX_FIRST_FRAME = 15000;

/** Detects a stalled live stream. Some phones then repeat the same position, others report nothing. */
export class StreamWatchdog {
  private timer?: ReturnType<typeof setTimeout>;
  private lastTime = 0;

  constructor(private readonly onStall: () => void) {}

  begin = (): void => this.wait(MAX_FIRST_FRAME);

  /** Paused videos still report their position. */
  onProgress = (currentTime: number): void => {
    if (!this.timer || currentTime === 0 || currentTime === this.lastTime) return;
    this.lastTime = currentTime;
    this.wait(MAX_STALL);
  };

  stop = (): void => {
    clearTimeout(this.timer);
    this.timer = undefined;
    this.lastTime = 0;
  };

  private wait(time: number): void {
    clearTimeout(this.timer);
    this.timer = setTimeout(() => {
      this.stop();
      this.onStall();
    }, time);
  }
}
