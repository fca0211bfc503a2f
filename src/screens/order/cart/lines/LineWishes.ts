import type { SkuChange } from './processSkuChange';

export interface Wish {
  change: SkuChange;
  /** The line as the buyer saw it when wishing. */
  seen?: SkuChange;
  /** It was made with + and - alone: so many more or less than there are. */
  isStep: boolean;
  /** Runs until the buyer has been quiet for a while. */
  timer?: ReturnType<typeof setTimeout>;
  /** The request under way, and what follows it. */
  sending?: Promise<boolean>;
}

const QUIET = 300;

/**
 * What the buyer wants of the lines while the server doesn't have it yet. Of quick changes only the last is sent, and
 * the next one of a line waits for the answer: two on the way could arrive in the wrong order.
 */
export class LineWishes {
  private wishes = new Map<number, Wish>();
  private listeners = new Set<() => void>();

  constructor(
    private read: (id: number) => SkuChange | undefined,
    private send: (id: number, wish: Readonly<Wish>) => Promise<boolean>,
  ) {}

  subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };

  of = (id: number): SkuChange | undefined => this.wishes.get(id)?.change;

  /** Shown at once and sent after a quiet moment. */
  want = (id: number, change: SkuChange, isStep = false): void => {
    const wish = this.note(id, change, isStep);
    wish.timer = setTimeout(() => void this.fulfil(id), QUIET);
  };

  /** Sent without a wait. */
  wantNow = (id: number, change: SkuChange): Promise<boolean> => {
    this.note(id, change);
    return this.fulfil(id);
  };

  forget = (ids: readonly number[]): void => {
    for (const id of ids) {
      clearTimeout(this.wishes.get(id)?.timer);
      this.wishes.delete(id);
    }
    this.tell();
  };

  /** Sends what still waits; false when a wish couldn't be fulfilled. */
  settle = async (): Promise<boolean> => {
    const results = await Promise.all([...this.wishes.keys()].map((id) => this.fulfil(id)));
    return results.every(Boolean);
  };

  private note(id: number, change: SkuChange, isStep = false): Wish {
    const wish = this.wishes.get(id) ?? { change, seen: this.read(id), isStep };
    wish.isStep &&= isStep;
    clearTimeout(wish.timer);
    wish.timer = undefined;
    wish.change = change;
    this.wishes.set(id, wish);
    this.tell();
    return wish;
  }

  private fulfil(id: number): Promise<boolean> {
    const wish = this.wishes.get(id);
    if (!wish) return Promise.resolve(true);
    clearTimeout(wish.timer);
    wish.timer = undefined;
    wish.sending ??= this.sendAll(id, wish);
    return wish.sending;
  }

  private async sendAll(id: number, wish: Wish): Promise<boolean> {
    let sent: SkuChange;
    let isDone: boolean;
    do {
      sent = wish.change;
      isDone = await this.send(id, { ...wish });
      this.follow(id, wish, sent);
      // Newer wishes whose quiet time is over follow; one that still waits comes by its own timer.
    } while (wish.change !== sent && !wish.timer);
    wish.sending = undefined;
    if (!wish.timer && this.wishes.get(id) === wish) this.forget([id]);
    return isDone;
  }

  /** Steps that were made meanwhile count from what the line has become. */
  private follow(id: number, wish: Wish, sent: SkuChange): void {
    const line = this.read(id);
    const hasMoved = line && line.count !== wish.seen?.count && line.count !== sent.count;
    if (hasMoved && wish.isStep && wish.change !== sent) {
      wish.change = { ...wish.change, count: Math.max(1, wish.change.count + line.count - sent.count) };
      this.tell();
    }
    wish.seen = line;
  }

  private tell(): void {
    for (const listener of this.listeners) listener();
  }
}
