import { delayPromise } from '../../../../utils/common/delayPromise';

/** Two frames. */
const PAUSE = 32;

type State = 'idle' | 'loading' | 'ready' | 'failed';

/**
 * One thing that depends on choices. It is loaded again whenever its key, made of those choices, is another one;
 * answers for an earlier key change nothing.
 */
export class KeyedLoad {
  state: State = 'idle';
  private key?: string;
  /** Counts the loads: one for the same choices may have begun before, and end later. */
  private run = 0;

  /** `take` and `fail` are called at most once, and only for the latest key. */
  follow<Result>(
    key: string,
    load: () => Promise<Result>,
    take: (result: Result) => void,
    fail: (error: unknown) => void,
  ): void {
    if (key === this.key) return;
    this.key = key;
    this.state = 'loading';
    const run = (this.run += 1);
    const settle = (state: State, tell: () => void): void => {
      if (run !== this.run) return;
      this.state = state;
      tell();
    };
    this.begin(run, load).then(
      (result) => settle('ready', () => take(result)),
      (error: unknown) => settle('failed', () => fail(error)),
    );
  }

  /** First the buyer sees the choice. Of several quick ones, only the last is asked about. */
  private async begin<Result>(run: number, load: () => Promise<Result>): Promise<Result> {
    await delayPromise(PAUSE);
    return run === this.run ? load() : new Promise<never>(() => undefined);
  }

  /** There is nothing to load now. */
  rest(): void {
    this.key = undefined;
    this.run += 1;
    this.state = 'idle';
  }

  /** A failed load begins again when it is followed next. */
  forgive(): void {
    if (this.state === 'failed') this.rest();
  }
}
