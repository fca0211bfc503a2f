const MAX_WAIT = 10_000;

/** Tracks which pictures of a poster have loaded: captured too early, it would have gaps. */
export class PictureLoadTracker {
  /** Whether each of them is there. */
  private settled = new Map<string, boolean>();
  private listeners = new Set<() => void>();

  settle(url: string, isThere: boolean): void {
    this.settled.set(url, isThere);
    this.listeners.forEach((listen) => listen());
  }

  get missing(): string[] {
    return [...this.settled].flatMap(([url, isThere]) => (isThere ? [] : [url]));
  }

  /** Resolves when all pictures have loaded or failed, at the latest after ten seconds, with whether all are there. */
  waitFor(urls: readonly string[]): Promise<boolean> {
    return new Promise((resolve) => {
      const end = (): void => {
        clearTimeout(timer);
        this.listeners.delete(check);
        resolve(urls.every((url) => this.settled.get(url)));
      };
      const check = (): void => {
        if (urls.every((url) => this.settled.has(url))) end();
      };
      const timer = setTimeout(end, MAX_WAIT);
      this.listeners.add(check);
      check();
    });
  }
}
