const LONGEST_WAIT = 10_000;

/** Knows which pictures of a poster are on the screen: one that is captured too early has holes. */
export class PictureLoadTracker {
  private finished = new Set<string>();
  private listeners = new Set<() => void>();

  markFinished(url: string): void {
    this.finished.add(url);
    this.listeners.forEach((listen) => listen());
  }

  /** A picture that never says anything isn't waited for without end. */
  waitFor(urls: readonly string[]): Promise<void> {
    return new Promise((resolve) => {
      const end = (): void => {
        clearTimeout(timer);
        this.listeners.delete(check);
        resolve();
      };
      const check = (): void => {
        if (urls.every((url) => this.finished.has(url))) end();
      };
      const timer = setTimeout(end, LONGEST_WAIT);
      this.listeners.add(check);
      check();
    });
  }
}
