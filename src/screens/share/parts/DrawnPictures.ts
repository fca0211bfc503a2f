const LONGEST_WAIT = 10_000;

/** Knows which pictures of a poster are on the screen: one that is captured too early has holes. */
export class DrawnPictures {
  private settled = new Set<string>();
  private listeners = new Set<() => void>();

  settle(url: string): void {
    this.settled.add(url);
    this.listeners.forEach((listen) => listen());
  }

  /** A picture that never says anything isn't waited for without end. */
  until(urls: readonly string[]): Promise<void> {
    return new Promise((resolve) => {
      const end = (): void => {
        clearTimeout(timer);
        this.listeners.delete(look);
        resolve();
      };
      const look = (): void => {
        if (urls.every((url) => this.settled.has(url))) end();
      };
      const timer = setTimeout(end, LONGEST_WAIT);
      this.listeners.add(look);
      look();
    });
  }
}
