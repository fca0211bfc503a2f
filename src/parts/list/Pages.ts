import type { TimeAway } from '../../components/base/subscribeToChanges';
import type { RequestError } from '../../framework/api/RequestError';
import { toRequestError } from '../../framework/api/toRequestError';
import { delayPromise } from '../../utils/common/delayPromise';
import { toastFailure } from '../../utils/common/toastFailure';

export interface PagesView<Row> {
  rows: readonly Row[];
  /** The first page is being asked for. */
  isRefreshing: boolean;
  isLoadingMore: boolean;
  isAllLoaded: boolean;
  /** Of the whole list, where the platform tells. */
  total?: number;
  /** Why the last first page, or the last further page, didn't come. */
  failure?: RequestError;
  moreFailure?: RequestError;
}

export interface PageOf<Row> {
  rows: readonly Row[];
  /** Nothing follows. */
  isLast: boolean;
  total?: number;
}

/** A page can bring nothing but rows that are shown already. So many are asked for in a row. */
const PAGES_AT_ONCE = 3;
/** Words are searched for once nobody has typed for so long. */
const TYPING_PAUSE = 500;

/**
 * The rows of any list, page by page. `Choice` is what its user may choose them by. Only answers to the latest refresh
 * count, a row comes once, and what is shown stays until there is something newer.
 */
export abstract class Pages<Row, Choice = void, View extends PagesView<Row> = PagesView<Row>> {
  view: View;
  /** Told of every change. A list has one holder at a time. */
  onChange: (view: View) => void = () => undefined;

  /** Names the latest refresh. */
  protected run = {};
  /** Names the latest words that are being typed. */
  private typing = {};
  protected chosen: Choice;
  private hasBegun = false;
  /** A load that nobody has asked for shows no sign of itself. */
  protected isQuiet = false;
  private reloading?: Promise<unknown>;
  /** How long people may be away before the list is loaded again for them. */
  readonly reloadAfter: TimeAway = 'an hour';
  /** The last page of the rows on the screen. */
  private page = 0;
  /** What the rows on the screen were chosen by: a refresh for a newer choice may have failed. */
  protected shown: Choice;

  /** `rows`: what is there before any answer. */
  constructor(choice: Choice, rows: readonly Row[] = []) {
    this.chosen = choice;
    this.shown = choice;
    const view: PagesView<Row> = { rows, isRefreshing: false, isLoadingMore: false, isAllLoaded: false };
    this.view = view as View;
  }

  /** Pages count from 1. */
  protected abstract fetchPage(page: number, choice: Choice): Promise<PageOf<Row>>;
  /** What no two rows have in common; a list whose rows have no such thing gives nothing. */
  abstract keyOf(row: Row): unknown;
  /** Said when the rows on the screen can't be replaced and the failure has no words of its own. */
  protected readonly failureWords: string = '加载数据失败。';
  /** Where rows must not pass for those of another choice, they go when that one can't be had. */
  protected readonly dropsOldRows: boolean = false;

  /** Begins for somebody who shows the list. The answered step ends it. */
  subscribe(onChange: (view: View) => void): () => void {
    this.onChange = onChange;
    void this.refresh();
    return () => this.stop();
  }

  stop(): void {
    this.run = {};
    this.typing = {};
  }

  /** Asks for the first page again, and answers why it failed if that still matters to anybody. */
  async refresh(): Promise<RequestError | undefined> {
    return this.tell(await this.load());
  }

  /** Not while its user is at work on the rows. */
  protected mayReload(): boolean {
    return true;
  }

  /** For people who come back: the first page anew, without a sign. A failure leaves what is shown. */
  reload = async (): Promise<void> => {
    const { isRefreshing, isLoadingMore, rows } = this.view;
    if (isRefreshing || isLoadingMore || this.reloading || !this.mayReload()) return;
    this.isQuiet = rows.length > 0;
    const reloading = this.load();
    this.reloading = reloading;
    await reloading;
    if (this.reloading === reloading) this.reloading = undefined;
  };

  async choose(choice: Choice): Promise<RequestError | undefined> {
    const failure = await this.take(choice);
    if (failure && this.dropsOldRows) this.dropRows();
    return this.tell(failure);
  }

  /** Nothing more comes until the next refresh. */
  dropRows(): void {
    this.show({ rows: [], total: undefined, isAllLoaded: true });
  }

  /** Overtakes what is being typed. */
  protected take(choice: Choice): Promise<RequestError | undefined> {
    this.typing = {};
    this.chosen = choice;
    return this.load();
  }

  /** For words that are being typed. */
  async chooseTyped(choice: Choice, pause = TYPING_PAUSE): Promise<void> {
    const typing = (this.typing = {});
    await delayPromise(pause);
    if (typing === this.typing) await this.choose(choice);
  }

  /** Where there are no rows, the reason stands in their place. */
  protected tell(failure?: RequestError): RequestError | undefined {
    if (failure && this.view.rows.length > 0) toastFailure(failure, this.failureWords);
    return failure;
  }

  /** Puts in what has changed meanwhile. */
  change(edit: (rows: readonly Row[]) => readonly Row[]): void {
    this.show({ rows: edit(this.view.rows) });
  }

  protected async load(): Promise<RequestError | undefined> {
    const run = (this.run = {});
    // Whoever asks for it sees it, though a quiet load was on its way.
    if (this.reloading) this.isQuiet = false;
    this.reloading = undefined;
    this.show({ isRefreshing: true, isLoadingMore: false, failure: undefined, moreFailure: undefined });
    try {
      await this.loadFirst(run, this.chosen);
      if (run === this.run) this.show({ isRefreshing: false });
      return undefined;
    } catch (error) {
      if (run !== this.run) return undefined;
      const failure = toRequestError(error);
      this.show({ isRefreshing: false, failure });
      return failure;
    } finally {
      if (run === this.run) this.isQuiet = false;
    }
  }

  async loadMore(): Promise<RequestError | undefined> {
    if (this.reloading) await this.reloading;
    const { run } = this;
    const { isRefreshing, isLoadingMore, isAllLoaded, rows } = this.view;
    if (isRefreshing || isLoadingMore || isAllLoaded || !this.hasBegun) return undefined;
    this.show({ isLoadingMore: true, moreFailure: undefined });
    try {
      for (let pages = 0; pages < PAGES_AT_ONCE && this.view.rows.length === rows.length; pages += 1) {
        const page = await this.nextPage(this.shown);
        if (run !== this.run) return undefined;
        this.append(page);
        if (page.isLast) break;
      }
      this.show({ isLoadingMore: false });
      return undefined;
    } catch (error) {
      if (run !== this.run) return undefined;
      const moreFailure = toRequestError(error);
      this.show({ isLoadingMore: false, moreFailure });
      return moreFailure;
    }
  }

  /** Shows the first rows with `begin`, and what else comes at once with `append`. */
  protected async loadFirst(run: object, choice: Choice): Promise<void> {
    const page = await this.fetchPage(1, choice);
    if (run === this.run) this.begin(page);
  }

  protected async nextPage(choice: Choice): Promise<PageOf<Row>> {
    const { run, page } = this;
    const next = await this.fetchPage(page + 1, choice);
    if (run === this.run) this.page = page + 1;
    return next;
  }

  protected begin(page: PageOf<Row>): void {
    this.hasBegun = true;
    this.page = 1;
    this.shown = this.chosen;
    this.view = { ...this.view, rows: [] };
    this.append(page);
  }

  protected append({ rows, isLast, total }: PageOf<Row>): void {
    this.show({ rows: [...this.view.rows, ...this.newOf(rows)], isAllLoaded: isLast, total });
  }

  /** Pages overlap when something was added to the list meanwhile. */
  private newOf(rows: readonly Row[]): readonly Row[] {
    const keys = new Set(this.view.rows.map((row) => this.keyOf(row)));
    return rows.filter((row) => {
      const key = this.keyOf(row);
      return key === undefined || (!keys.has(key) && keys.add(key));
    });
  }

  protected show(change: Partial<PagesView<Row>> | Partial<View>): void {
    this.view = { ...this.view, ...change, ...(this.isQuiet && { isRefreshing: false }) };
    this.onChange(this.view);
  }
}
