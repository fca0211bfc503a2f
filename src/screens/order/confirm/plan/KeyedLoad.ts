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
    const settle = (state: State, tell: () => void): void => {
      if (key !== this.key) return;
      this.state = state;
      tell();
    };
    this.begin(key, load).then(
      (result) => settle('ready', () => take(result)),
      (error: unknown) => settle('failed', () => fail(error)),
    );
  }

  /** First the buyer sees the choice. Of several quick ones, only the last is asked about. */
  private async begin<Result>(key: string, load: () => Promise<Result>): Promise<Result> {
    await delayPromise(PAUSE);
    return key === this.key ? load() : new Promise<never>(() => undefined);
  }

  /** There is nothing to load now. */
  rest(): void {
    this.key = undefined;
    this.state = 'idle';
  }

  /** A failed load begins again when it is followed next. */
  forgive(): void {
    if (this.state === 'failed') this.rest();
  }
}
