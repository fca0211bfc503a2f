import type { TimeAway } from '../../components/base/subscribeToChanges';
import type { RequestError } from '../../framework/api/RequestError';
import { toRequestError } from '../../framework/api/toRequestError';
import { toastFailure } from '../../utils/common/toastFailure';

export interface ResourceView<Value> {
  value?: Value;
  /** Why the latest answer didn't come. What is shown may be old then; where nothing is, it hasn't been asked for since. */
  failure?: RequestError;
  isLoading: boolean;
  /** Somebody has pulled the page. */
  isRefreshing: boolean;
}

export interface ResourceOptions<Value> {
  /** Known already, as from the screen before: nothing is asked until it is old. */
  value?: Value;
  /** The known value is only shown until a newer one has come. */
  isOld?: boolean;
  /** Said when it can't be had, where nothing on the page says so. Who comes back later isn't told. */
  failureWords?: string;
  /** How long people may be away before it is loaded again for them. */
  reloadAfter?: TimeAway;
}

/**
 * One thing that a screen shows, as `Pages` is for lists. It stays until there is something newer: a late answer never
 * takes the place of a later one's, and a failure leaves what is there.
 */
export class Resource<Value> {
  view: ResourceView<Value>;
  readonly reloadAfter: TimeAway;
  private onChange: (view: ResourceView<Value>) => void = () => undefined;
  private asked = 0;
  private answered = 0;
  private underway = 0;
  /** Its holder has gone: nobody is told what went wrong. */
  private isLeft = false;
  private latest?: Promise<RequestError | undefined>;
  /** More than a part of it has come. */
  private isWhole: boolean;

  constructor(
    /** `showPart`: for what is worth seeing before the rest has come. */
    private readonly fetch: (showPart: (part: Value) => void) => Promise<Value>,
    private readonly options: ResourceOptions<Value> = {},
  ) {
    this.view = { value: options.value, isLoading: false, isRefreshing: false };
    this.reloadAfter = options.reloadAfter ?? '5 minutes';
    this.isWhole = options.value !== undefined;
  }

  /** Begins for somebody who shows it. The answered step ends it. */
  subscribe(onChange: (view: ResourceView<Value>) => void): () => void {
    this.onChange = onChange;
    this.isLeft = false;
    if (this.view.value === undefined || this.options.isOld) void this.begin();
    return () => {
      this.onChange = () => undefined;
      this.isLeft = true;
    };
  }

  private async begin(): Promise<void> {
    this.tell(await this.reload(), this.options.failureWords);
  }

  private tell(failure?: RequestError, words?: string): void {
    if (failure && words && !this.isLeft) toastFailure(failure, words);
  }

  /** Asks again without a sign, and answers why nothing newer came. */
  reload = (): Promise<RequestError | undefined> => (this.latest = this.ask());

  /** For a press before it has come: waits for what is on its way, and asks again only where nothing is. */
  ready = async (): Promise<Value | undefined> => {
    if (!this.isWhole) await (this.underway > 0 ? this.latest : this.reload());
    return this.view.value;
  };

  private async ask(): Promise<RequestError | undefined> {
    const question = (this.asked += 1);
    this.underway += 1;
    this.show(this.view.value === undefined ? { failure: undefined } : {});
    try {
      const value = await this.fetch((part) => {
        if (!this.isWhole && question >= this.answered) this.show({ value: part });
      });
      this.underway -= 1;
      if (question < this.answered) this.show({});
      else {
        this.answered = question;
        this.isWhole = true;
        this.show({ value, failure: undefined });
      }
      return undefined;
    } catch (error) {
      this.underway -= 1;
      const failure = toRequestError(error);
      // Who asks later tells how it ends.
      this.show(question === this.asked ? { failure } : {});
      return question === this.asked ? failure : undefined;
    }
  }

  /** For people who pull the page or press for it: says why nothing newer came. */
  refresh = async (failureWords = this.options.failureWords ?? '加载数据失败。'): Promise<RequestError | undefined> => {
    this.show({ isRefreshing: true });
    const failure = await this.reload();
    this.show({ isRefreshing: false });
    this.tell(failure, failureWords);
    return failure;
  };

  /** For another thing in the same place: nothing of the old one stays, nor comes. */
  restart = (): Promise<RequestError | undefined> => {
    this.answered = this.asked + 1;
    this.isWhole = false;
    this.show({ value: undefined });
    return this.reload();
  };

  /** Puts in what has been changed on this phone. Answers that were asked for before know nothing of it. */
  change = (value: Value): void => {
    this.answered = this.asked + 1;
    this.isWhole = true;
    this.show({ value });
  };

  private show(change: Partial<ResourceView<Value>>): void {
    this.view = { ...this.view, ...change, isLoading: this.underway > 0 };
    this.onChange(this.view);
  }
}
