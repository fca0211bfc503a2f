import { delayPromise } from '@/utils/common/delayPromise';

/** Two frames. */
const DEBOUNCE = 32;

type State = 'idle' | 'loading' | 'ready' | 'failed';

/**
 * Something that depends on the buyer's choices, and is loaded again when its key, made of them, changes. Answers for
 * an earlier key are ignored.
 */
export class KeyedLoad {
  state: State = 'idle';
  private key?: string;
  /** Numbers the loads: an earlier one for the same key may end later. */
  private run = 0;

  /** `onLoaded` and `onError` are called at most once, and only for the latest key. */
  loadFor<Result>(
    key: string,
    load: () => Promise<Result>,
    onLoaded: (result: Result) => void,
    onError: (error: unknown) => void,
  ): void {
    if (key === this.key) return;
    this.key = key;
    this.state = 'loading';
    const run = (this.run += 1);
    const finish = (state: State, notify: () => void): void => {
      if (run !== this.run) return;
      this.state = state;
      notify();
    };
    this.start(run, load).then(
      (result) => finish('ready', () => onLoaded(result)),
      (error: unknown) => finish('failed', () => onError(error)),
    );
  }

  /** Waits until the choice is on the screen. Of several quick ones, only the last is loaded. */
  private async start<Result>(run: number, load: () => Promise<Result>): Promise<Result> {
    await delayPromise(DEBOUNCE);
    return run === this.run ? load() : new Promise<never>(() => undefined);
  }

  /** Forgets the key and ignores a load under way. */
  reset(): void {
    this.key = undefined;
    this.run += 1;
    this.state = 'idle';
  }

  /** A failed load starts again with the next `loadFor`. */
  resetFailed(): void {
    if (this.state === 'failed') this.reset();
  }
}
