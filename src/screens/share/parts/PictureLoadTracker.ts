const MAX_WAIT = 10_000;

/** Tracks which pictures of a poster have loaded: captured too early, it would have gaps. */
export class PictureLoadTracker {
  private finished = new Set<string>();
  private listeners = new Set<() => void>();

  markFinished(url: string): void {
    this.finished.add(url);
    this.listeners.forEach((listen) => listen());
  }

  /** Resolves when all pictures have loaded or failed, at the latest after ten seconds. */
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
      const timer = setTimeout(end, MAX_WAIT);
      this.listeners.add(check);
      check();
    });
  }
}
