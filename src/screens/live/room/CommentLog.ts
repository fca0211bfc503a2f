/** A comment as the room's server sends it. */
export interface LiveComment {
  type: 'normal' | 'system' | 'goods';
  nick: string;
  text: string;
  /** Unix seconds. */
  created?: number;
}

/** Milliseconds between two updates of the list: in a full room comments come faster than anybody reads. */
const DRAW_INTERVAL = 150;

/** The server may pass on whatever a viewer's phone has made up. */
const isReadable = (comment: Partial<Record<keyof LiveComment, unknown>> | null): boolean =>
  typeof comment?.text === 'string' && typeof (comment.nick ?? '') === 'string';

/** The comments of a room since it was opened, also while it is in the small window. */
export class CommentLog {
  comments: readonly LiveComment[] = [];
  private pending: LiveComment[] = [];
  private timer?: ReturnType<typeof setTimeout>;
  private listeners = new Set<() => void>();

  subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };

  read = (): readonly LiveComment[] => this.comments;

  addMsg = (comments: readonly LiveComment[]): void => {
    for (const comment of comments) if (isReadable(comment)) this.pending.push(comment);
    if (this.pending.length > 0) this.timer ??= setTimeout(this.show, DRAW_INTERVAL);
  };

  clean = (): void => {
    this.stop();
    this.comments = [];
    this.notify();
  };

  stop = (): void => {
    clearTimeout(this.timer);
    this.timer = undefined;
    this.pending = [];
  };

  private show = (): void => {
    this.timer = undefined;
    this.comments = this.comments.concat(this.pending);
    this.pending = [];
    this.notify();
  };

  private notify(): void {
    this.listeners.forEach((listener) => listener());
  }
}
