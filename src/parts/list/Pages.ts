import type { RequestError } from '../../framework/api/RequestError';
import { toRequestError } from '../../framework/api/toRequestError';

export interface PagesView<Row> {
  rows: readonly Row[];
  /** The first page is being asked for. */
  isRefreshing: boolean;
  isLoadingMore: boolean;
  isAllLoaded: boolean;
  /** Why the last first page, or the last further page, didn't come. */
  failure?: RequestError;
  moreFailure?: RequestError;
}

export interface PageOf<Row> {
  rows: readonly Row[];
  /** Nothing follows. */
  isLast: boolean;
}

interface PagesOptions<Row, Choice, View> {
  choice: Choice;
  onChange: (view: View) => void;
  /** What is there before any answer. */
  rows?: readonly Row[];
}

/** A page can bring nothing but rows that are shown already. So many are asked for in a row. */
const PAGES_AT_ONCE = 3;

/**
 * The rows of any list, page by page. `Choice` is what its user may choose them by. Only answers to the latest refresh
 * count, a row comes once, and what is shown stays until there is something newer.
 */
export abstract class Pages<Row, Choice = void, View extends PagesView<Row> = PagesView<Row>> {
  view: View;

  /** Names the latest refresh. */
  protected run = {};
  protected chosen: Choice;
  private readonly onChange: (view: View) => void;
  private hasBegun = false;
  /** The last page of the rows on the screen. */
  private page = 0;
  /** What the rows on the screen were chosen by: a refresh for a newer choice may have failed. */
  protected shown: Choice;

  /** `more` is what the view of a special list has beside the common. */
  constructor(
    { choice, onChange, rows = [] }: PagesOptions<Row, Choice, View>,
    more?: Omit<View, keyof PagesView<Row>>,
  ) {
    this.chosen = choice;
    this.shown = choice;
    this.onChange = onChange;
    const view: PagesView<Row> = { rows, isRefreshing: false, isLoadingMore: false, isAllLoaded: false };
    this.view = { ...view, ...more } as View;
  }

  /** Pages count from 1. */
  protected abstract fetchPage(page: number, choice: Choice): Promise<PageOf<Row>>;
  /** What no two rows have in common; a list whose rows have no such thing gives nothing. */
  protected abstract keyOf(row: Row): unknown;

  stop(): void {
    this.run = {};
  }

  /** Asks for the first page again, and answers why it failed if that still matters to anybody. */
  refresh(): Promise<RequestError | undefined> {
    return this.load();
  }

  choose(choice: Choice): Promise<RequestError | undefined> {
    this.chosen = choice;
    return this.load();
  }

  /** Puts in what has changed meanwhile. */
  change(edit: (rows: readonly Row[]) => readonly Row[]): void {
    this.show({ rows: edit(this.view.rows) });
  }

  protected async load(): Promise<RequestError | undefined> {
    const run = (this.run = {});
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
    }
  }

  async loadMore(): Promise<RequestError | undefined> {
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

  protected append({ rows, isLast }: PageOf<Row>): void {
    this.show({ rows: [...this.view.rows, ...this.newOf(rows)], isAllLoaded: isLast });
  }

  /** Pages overlap when something was added to the list meanwhile. */
  private newOf(rows: readonly Row[]): readonly Row[] {
    const keys = new Set(this.view.rows.map(this.keyOf));
    return rows.filter((row) => {
      const key = this.keyOf(row);
      return key === undefined || (!keys.has(key) && keys.add(key));
    });
  }

  protected show(change: Partial<PagesView<Row>> | Partial<View>): void {
    this.view = { ...this.view, ...change };
    this.onChange(this.view);
  }
}
