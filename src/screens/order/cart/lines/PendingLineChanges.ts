import type { SkuChange } from './processSkuChange';

export interface PendingLineChange {
  change: SkuChange;
  /** The line that the buyer saw when changing it. */
  base?: SkuChange;
  /** Made only with + and -, so it is relative to the count of the line. */
  isStep: boolean;
  /** Sends the change once the buyer has paused. */
  timer?: ReturnType<typeof setTimeout>;
  /** The request under way, and those for newer changes. */
  sending?: Promise<boolean>;
}

const DEBOUNCE = 300;

/**
 * Changes of lines that the server doesn't have yet. Of quick changes only the last is sent, and the next one of a line
 * waits for the answer: two under way could arrive in the wrong order.
 */
export class PendingLineChanges {
  private pending = new Map<number, PendingLineChange>();
  private listeners = new Set<() => void>();

  constructor(
    private read: (id: number) => SkuChange | undefined,
    private send: (id: number, pending: Readonly<PendingLineChange>) => Promise<boolean>,
  ) {}

  subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };

  get = (id: number): SkuChange | undefined => this.pending.get(id)?.change;

  /** Shows a change at once and sends it after a short pause. */
  schedule = (id: number, change: SkuChange, isStep = false): void => {
    const pending = this.record(id, change, isStep);
    pending.timer = setTimeout(() => void this.sendPending(id), DEBOUNCE);
  };

  /** Sends a change without the pause. */
  submit = (id: number, change: SkuChange): Promise<boolean> => {
    this.record(id, change);
    return this.sendPending(id);
  };

  /** Before lines are deleted: a change that came after that would create them again. */
  cancel = async (ids: readonly number[]): Promise<void> => {
    const underWay = ids.flatMap((id) => this.pending.get(id)?.sending ?? []);
    this.discard(ids);
    await Promise.all(underWay);
  };

  private discard(ids: readonly number[]): void {
    for (const id of ids) {
      clearTimeout(this.pending.get(id)?.timer);
      this.pending.delete(id);
    }
    this.notify();
  }

  /** Sends everything that is pending. False when a change couldn't be saved. */
  flush = async (): Promise<boolean> => {
    const results = await Promise.all([...this.pending.keys()].map((id) => this.sendPending(id)));
    return results.every(Boolean);
  };

  private record(id: number, change: SkuChange, isStep = false): PendingLineChange {
    const pending = this.pending.get(id) ?? { change, base: this.read(id), isStep };
    pending.isStep &&= isStep;
    clearTimeout(pending.timer);
    pending.timer = undefined;
    pending.change = change;
    this.pending.set(id, pending);
    this.notify();
    return pending;
  }

  private sendPending(id: number): Promise<boolean> {
    const pending = this.pending.get(id);
    if (!pending) return Promise.resolve(true);
    clearTimeout(pending.timer);
    pending.timer = undefined;
    pending.sending ??= this.sendUntilCurrent(id, pending);
    return pending.sending;
  }

  private async sendUntilCurrent(id: number, pending: PendingLineChange): Promise<boolean> {
    let sent: SkuChange;
    let isSaved: boolean;
    const isWanted = (): boolean => this.pending.get(id) === pending;
    do {
      sent = pending.change;
      isSaved = await this.send(id, { ...pending });
      this.rebase(id, pending, sent);
      // A newer change is sent now, unless its own timer will do it.
    } while (pending.change !== sent && !pending.timer && isWanted());
    pending.sending = undefined;
    if (!pending.timer && isWanted()) this.discard([id]);
    return isSaved;
  }

  /** Steps made during the request are relative to the count that the line has now. */
  private rebase(id: number, pending: PendingLineChange, sent: SkuChange): void {
    const line = this.read(id);
    const hasChangedElsewhere = line && line.count !== pending.base?.count && line.count !== sent.count;
    if (hasChangedElsewhere && pending.isStep && pending.change !== sent) {
      pending.change = { ...pending.change, count: Math.max(1, pending.change.count + line.count - sent.count) };
      this.notify();
    }
    pending.base = line;
  }

  private notify(): void {
    for (const listener of this.listeners) listener();
  }
}
