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
  private lastRequest = 0;
  private lastApplied = 0;
  private pendingRequests = 0;
  /** Its holder has gone: nobody is told what went wrong. */
  private isReleased = false;
  private latestLoad?: Promise<RequestError | undefined>;
  /** More than a part of it has come. */
  private isComplete: boolean;

  constructor(
    /** `showPart`: for what is worth seeing before the rest has come. */
    private readonly fetch: (showPart: (part: Value) => void) => Promise<Value>,
    private readonly options: ResourceOptions<Value> = {},
  ) {
    this.view = { value: options.value, isLoading: false, isRefreshing: false };
    this.reloadAfter = options.reloadAfter ?? '5 minutes';
    this.isComplete = options.value !== undefined;
  }

  /** Begins for somebody who shows it. The answered step ends it. */
  subscribe(onChange: (view: ResourceView<Value>) => void): () => void {
    this.onChange = onChange;
    this.isReleased = false;
    if (this.view.value === undefined || this.options.isOld) void this.loadFirst();
    return () => {
      this.onChange = () => undefined;
      this.isReleased = true;
    };
  }

  private async loadFirst(): Promise<void> {
    this.showFailure(await this.reload(), this.options.failureWords);
  }

  private showFailure(failure?: RequestError, words?: string): void {
    if (failure && words && !this.isReleased) toastFailure(failure, words);
  }

  /** Asks again without a sign, and answers why nothing newer came. */
  reload = (): Promise<RequestError | undefined> => (this.latestLoad = this.load());

  /** For a press before it has come: waits for what is on its way, and asks again only where nothing is. */
  getOrLoad = async (): Promise<Value | undefined> => {
    if (!this.isComplete) await (this.pendingRequests > 0 ? this.latestLoad : this.reload());
    return this.view.value;
  };

  private async load(): Promise<RequestError | undefined> {
    const request = (this.lastRequest += 1);
    this.pendingRequests += 1;
    this.updateView(this.view.value === undefined ? { failure: undefined } : {});
    try {
      const value = await this.fetch((part) => {
        if (!this.isComplete && request >= this.lastApplied) this.updateView({ value: part });
      });
      this.pendingRequests -= 1;
      if (request < this.lastApplied) this.updateView({});
      else {
        this.lastApplied = request;
        this.isComplete = true;
        this.updateView({ value, failure: undefined });
      }
      return undefined;
    } catch (error) {
      this.pendingRequests -= 1;
      const failure = toRequestError(error);
      // Who asks later tells how it ends.
      this.updateView(request === this.lastRequest ? { failure } : {});
      return request === this.lastRequest ? failure : undefined;
    }
  }

  /** For people who pull the page or press for it: says why nothing newer came. */
  refresh = async (failureWords = this.options.failureWords ?? '加载数据失败。'): Promise<RequestError | undefined> => {
    this.updateView({ isRefreshing: true });
    const failure = await this.reload();
    this.updateView({ isRefreshing: false });
    this.showFailure(failure, failureWords);
    return failure;
  };

  /** For another thing in the same place: nothing of the old one stays, nor comes. */
  restart = (): Promise<RequestError | undefined> => {
    this.lastApplied = this.lastRequest + 1;
    this.isComplete = false;
    this.updateView({ value: undefined });
    return this.reload();
  };

  /** Puts in what has been changed on this phone. Answers that were asked for before know nothing of it. */
  setValue = (value: Value): void => {
    this.lastApplied = this.lastRequest + 1;
    this.isComplete = true;
    this.updateView({ value });
  };

  private updateView(change: Partial<ResourceView<Value>>): void {
    this.view = { ...this.view, ...change, isLoading: this.pendingRequests > 0 };
    this.onChange(this.view);
  }
}
