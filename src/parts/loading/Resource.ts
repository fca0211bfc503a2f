import type { TimeAway } from '@/components/base/reloadAfterAway';
import type { RequestError } from '@/framework/api/RequestError';
import { toRequestError } from '@/framework/api/toRequestError';
import { toastFailure } from '@/utils/common/toastFailure';

export interface ResourceView<Value> {
  value?: Value;
  /** The error of the latest request. An older value may still be shown. */
  failure?: RequestError;
  isLoading: boolean;
  /** The user has pulled the page to refresh it. */
  isRefreshing: boolean;
}

export interface ResourceOptions<Value> {
  /** Already known, for example from the previous screen: no request is made until it is out of date. */
  value?: Value;
  /** The initial value is only a placeholder: a new one is loaded at once. */
  isOld?: boolean;
  /** Shown as a toast when the first load fails, on pages that show no error themselves. */
  failureWords?: string;
  /** When the value is out of date for people who come back. */
  reloadAfter?: TimeAway;
}

/**
 * A single value that a screen loads and shows, as `Pages` is for lists. An answer never replaces that of a later
 * request, and after a failure the old value stays.
 */
export class Resource<Value> {
  view: ResourceView<Value>;
  readonly reloadAfter: TimeAway;
  private onChange: (view: ResourceView<Value>) => void = () => undefined;
  private lastRequest = 0;
  private lastApplied = 0;
  private pendingRequests = 0;
  /** Nobody is subscribed any more: errors aren't shown. */
  private isReleased = false;
  private latestLoad?: Promise<RequestError | undefined>;
  /** The complete value has arrived, not only a part of it. */
  private isComplete: boolean;

  constructor(
    /** `showPart`: shows a part of the value before the rest has loaded. */
    private readonly fetch: (showPart: (part: Value) => void) => Promise<Value>,
    private readonly options: ResourceOptions<Value> = {},
  ) {
    this.view = { value: options.value, isLoading: false, isRefreshing: false };
    this.reloadAfter = options.reloadAfter ?? '5 minutes';
    this.isComplete = options.value !== undefined;
  }

  /** Starts loading for a view. Returns the function that unsubscribes. */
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

  /** Loads again without an indicator. Returns the error, if there was one. */
  reload = (): Promise<RequestError | undefined> => (this.latestLoad = this.load());

  /** The value for a press that may come before it has loaded: waits for a running request, or starts one. */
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
      // A later request is still running, and will report its own outcome.
      this.updateView(request === this.lastRequest ? { failure } : {});
      return request === this.lastRequest ? failure : undefined;
    }
  }

  /** For pull-to-refresh and retry buttons: shows an indicator, and an error as a toast. */
  refresh = async (failureWords = this.options.failureWords ?? '加载数据失败。'): Promise<RequestError | undefined> => {
    this.updateView({ isRefreshing: true });
    const failure = await this.reload();
    this.updateView({ isRefreshing: false });
    this.showFailure(failure, failureWords);
    return failure;
  };

  /** Clears the value and loads another one. Answers to earlier requests are ignored. */
  restart = (): Promise<RequestError | undefined> => {
    this.lastApplied = this.lastRequest + 1;
    this.isComplete = false;
    this.updateView({ value: undefined });
    return this.reload();
  };

  /** For a change made on this phone. Answers to requests from before it are ignored. */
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
