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
const MAX_PAGES_IN_A_ROW = 3;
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
  protected latestLoad = {};
  /** Names the latest words that are being typed. */
  private latestTyping = {};
  protected requestedChoice: Choice;
  private hasFirstPage = false;
  /** A load that nobody has asked for shows no sign of itself. */
  protected isSilent = false;
  private reloading?: Promise<unknown>;
  /** How long people may be away before the list is loaded again for them. */
  readonly reloadAfter: TimeAway = 'an hour';
  /** The last page of the rows on the screen. */
  private lastPage = 0;
  /** What the rows on the screen were chosen by: a refresh for a newer choice may have failed. */
  protected shownChoice: Choice;

  /** `rows`: what is there before any answer. */
  constructor(choice: Choice, rows: readonly Row[] = []) {
    this.requestedChoice = choice;
    this.shownChoice = choice;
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
    this.latestLoad = {};
    this.latestTyping = {};
  }

  /** Asks for the first page again, and answers why it failed if that still matters to anybody. */
  async refresh(): Promise<RequestError | undefined> {
    return this.showFailure(await this.load());
  }

  /** Not while its user is at work on the rows. */
  protected mayReload(): boolean {
    return true;
  }

  /** For people who come back: the first page anew, without a sign. A failure leaves what is shown. */
  reload = async (): Promise<void> => {
    const { isRefreshing, isLoadingMore, rows } = this.view;
    if (isRefreshing || isLoadingMore || this.reloading || !this.mayReload()) return;
    this.isSilent = rows.length > 0;
    const reloading = this.load();
    this.reloading = reloading;
    await reloading;
    if (this.reloading === reloading) this.reloading = undefined;
  };

  async choose(choice: Choice): Promise<RequestError | undefined> {
    const failure = await this.applyChoice(choice);
    if (failure && this.dropsOldRows) this.clearRows();
    return this.showFailure(failure);
  }

  /** Nothing more comes until the next refresh. */
  clearRows(): void {
    this.updateView({ rows: [], total: undefined, isAllLoaded: true });
  }

  /** Overtakes what is being typed. */
  protected applyChoice(choice: Choice): Promise<RequestError | undefined> {
    this.latestTyping = {};
    this.requestedChoice = choice;
    return this.load();
  }

  /** For words that are being typed. */
  async chooseDebounced(choice: Choice, pause = TYPING_PAUSE): Promise<void> {
    const typing = (this.latestTyping = {});
    await delayPromise(pause);
    if (typing === this.latestTyping) await this.choose(choice);
  }

  /** Where there are no rows, the reason stands in their place. */
  protected showFailure(failure?: RequestError): RequestError | undefined {
    if (failure && this.view.rows.length > 0) toastFailure(failure, this.failureWords);
    return failure;
  }

  /** Puts in what has changed meanwhile. */
  updateRows(edit: (rows: readonly Row[]) => readonly Row[]): void {
    this.updateView({ rows: edit(this.view.rows) });
  }

  protected async load(): Promise<RequestError | undefined> {
    const run = (this.latestLoad = {});
    // Whoever asks for it sees it, though a quiet load was on its way.
    if (this.reloading) this.isSilent = false;
    this.reloading = undefined;
    this.updateView({ isRefreshing: true, isLoadingMore: false, failure: undefined, moreFailure: undefined });
    try {
      await this.loadFirst(run, this.requestedChoice);
      if (run === this.latestLoad) this.updateView({ isRefreshing: false });
      return undefined;
    } catch (error) {
      if (run !== this.latestLoad) return undefined;
      const failure = toRequestError(error);
      this.updateView({ isRefreshing: false, failure });
      return failure;
    } finally {
      if (run === this.latestLoad) this.isSilent = false;
    }
  }

  async loadMore(): Promise<RequestError | undefined> {
    if (this.reloading) await this.reloading;
    const { latestLoad: run } = this;
    const { isRefreshing, isLoadingMore, isAllLoaded, rows } = this.view;
    if (isRefreshing || isLoadingMore || isAllLoaded || !this.hasFirstPage) return undefined;
    this.updateView({ isLoadingMore: true, moreFailure: undefined });
    try {
      for (let pages = 0; pages < MAX_PAGES_IN_A_ROW && this.view.rows.length === rows.length; pages += 1) {
        const page = await this.fetchNextPage(this.shownChoice);
        if (run !== this.latestLoad) return undefined;
        this.appendPage(page);
        if (page.isLast) break;
      }
      this.updateView({ isLoadingMore: false });
      return undefined;
    } catch (error) {
      if (run !== this.latestLoad) return undefined;
      const moreFailure = toRequestError(error);
      this.updateView({ isLoadingMore: false, moreFailure });
      return moreFailure;
    }
  }

  /** Shows the first rows with `begin`, and what else comes at once with `append`. */
  protected async loadFirst(run: object, choice: Choice): Promise<void> {
    const page = await this.fetchPage(1, choice);
    if (run === this.latestLoad) this.showFirstPage(page);
  }

  protected async fetchNextPage(choice: Choice): Promise<PageOf<Row>> {
    const { latestLoad: run, lastPage: page } = this;
    const next = await this.fetchPage(page + 1, choice);
    if (run === this.latestLoad) this.lastPage = page + 1;
    return next;
  }

  protected showFirstPage(page: PageOf<Row>): void {
    this.hasFirstPage = true;
    this.lastPage = 1;
    this.shownChoice = this.requestedChoice;
    this.view = { ...this.view, rows: [] };
    this.appendPage(page);
  }

  protected appendPage({ rows, isLast, total }: PageOf<Row>): void {
    this.updateView({ rows: [...this.view.rows, ...this.withoutDuplicates(rows)], isAllLoaded: isLast, total });
  }

  /** Pages overlap when something was added to the list meanwhile. */
  private withoutDuplicates(rows: readonly Row[]): readonly Row[] {
    const keys = new Set(this.view.rows.map((row) => this.keyOf(row)));
    return rows.filter((row) => {
      const key = this.keyOf(row);
      return key === undefined || (!keys.has(key) && keys.add(key));
    });
  }

  protected updateView(change: Partial<PagesView<Row>> | Partial<View>): void {
    this.view = { ...this.view, ...change, ...(this.isSilent && { isRefreshing: false }) };
    this.onChange(this.view);
  }
}
