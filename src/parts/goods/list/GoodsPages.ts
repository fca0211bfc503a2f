import { Toast } from '../../../components/overlay/Toast';
import type { PromoteItem } from '../../../framework/api/records/advert';
import type { GoodsRow } from '../../../framework/api/records/goods';
import type { RequestError } from '../../../framework/api/RequestError';
import { toRequestError } from '../../../framework/api/toRequestError';
import { friendlyTipsForError } from '../../../utils/common/friendlyTipsForError';
import { fetchStallMarks, withStallMarks } from './stallMarks';

export interface GoodsView {
  goods: readonly GoodsRow[];
  /** Advert cards, one after every `interval` entries. */
  promotes: readonly PromoteItem[];
  interval: number;
  isRefreshing: boolean;
  isLoadingMore: boolean;
  isAllLoaded: boolean;
  /** Why the last first page, or the last further page, didn't come. */
  failure?: RequestError;
  moreFailure?: RequestError;
}

export interface GoodsPage {
  rows: readonly GoodsRow[];
  /** Nothing follows. */
  isLast: boolean;
}

export interface Promotes {
  items?: readonly PromoteItem[];
  interval?: number;
}

const INTERVAL = 10;
/** A page can bring nothing but goods that are shown already. So many are asked for in a row. */
const PAGES_AT_ONCE = 3;

/** The rows whose keys the list doesn't hold yet. */
const newRows = (shown: readonly GoodsRow[], page: readonly GoodsRow[]): GoodsRow[] => {
  const keys = new Set(shown.map((row) => row.gid_unique));
  return page.filter(({ gid_unique }) => !keys.has(gid_unique) && keys.add(gid_unique));
};

/**
 * The goods of one list of a site, page by page. `Choice` is what their user may choose them by. Only answers to the
 * latest refresh count.
 */
export abstract class GoodsPages<Choice = void> {
  view: GoodsView;

  /** Names the latest refresh. */
  protected run = {};
  private hasBegun = false;
  /** What the goods on the screen were chosen by: a refresh for a newer choice may have failed. */
  private shown: Choice;

  constructor(
    protected readonly zdid: number,
    private readonly onChange: (view: GoodsView) => void,
    private chosen: Choice,
    goods: readonly GoodsRow[] = [],
  ) {
    this.shown = chosen;
    this.view = {
      goods,
      promotes: [],
      interval: INTERVAL,
      isRefreshing: false,
      isLoadingMore: false,
      isAllLoaded: false,
    };
  }

  /** Said when a refresh fails without words of its own. */
  protected abstract readonly failureWords: string;
  /** Shows the first goods with `begin`, and what else comes at once with `append`. */
  protected abstract loadFirst(run: object, choice: Choice): Promise<void>;
  protected abstract nextPage(choice: Choice): Promise<GoodsPage>;
  protected abstract fetchPromotes(): Promise<Promotes | undefined>;

  stop(): void {
    this.run = {};
  }

  async refresh(): Promise<void> {
    this.tell(await this.load());
  }

  /** Nobody looks at the old goods any more: the toast covers them until the new ones are there. */
  async choose(choice: Choice): Promise<void> {
    this.chosen = choice;
    Toast.loading('加载中');
    const failure = await this.load();
    Toast.hide();
    this.tell(failure);
  }

  /** Where there are no goods, the reason stands in their place. */
  private tell(failure?: RequestError): void {
    if (failure && this.view.goods.length > 0) friendlyTipsForError(failure, this.failureWords, true);
  }

  /** Answers why it failed, if that still matters to anybody. */
  private async load(): Promise<RequestError | undefined> {
    const run = (this.run = {});
    this.show({ isRefreshing: true, isLoadingMore: false, failure: undefined, moreFailure: undefined });
    try {
      const loading = this.loadFirst(run, this.chosen);
      void this.loadPromotes(run);
      await loading;
      if (run === this.run) this.show({ isRefreshing: false });
      return undefined;
    } catch (error) {
      if (run !== this.run) return undefined;
      const failure = toRequestError(error);
      this.show({ isRefreshing: false, failure });
      return failure;
    }
  }

  async loadMore(): Promise<void> {
    const { run } = this;
    const { isRefreshing, isLoadingMore, isAllLoaded, goods } = this.view;
    if (isRefreshing || isLoadingMore || isAllLoaded || !this.hasBegun) return;
    this.show({ isLoadingMore: true, moreFailure: undefined });
    try {
      for (let pages = 0; pages < PAGES_AT_ONCE && this.view.goods.length === goods.length; pages += 1) {
        const page = await this.nextPage(this.shown);
        if (run !== this.run) return;
        this.append(run, page);
        if (page.isLast) break;
      }
      this.show({ isLoadingMore: false });
    } catch (error) {
      if (run === this.run) this.show({ isLoadingMore: false, moreFailure: toRequestError(error) });
    }
  }

  /** Advert cards are an extra: without them the goods stand alone. */
  private async loadPromotes(run: object): Promise<void> {
    try {
      const { items = [], interval } = (await this.fetchPromotes()) ?? {};
      if (run === this.run) this.show({ promotes: items, interval: interval || INTERVAL });
    } catch (error) {
      console.log('广告卡片读取失败', error);
    }
  }

  protected begin(run: object, page: GoodsPage): void {
    this.hasBegun = true;
    this.shown = this.chosen;
    this.view = { ...this.view, goods: [] };
    this.append(run, page);
  }

  protected append(run: object, { rows: page, isLast }: GoodsPage): void {
    // The flag of a raw row only says that the stall may be asked about it.
    const rows = newRows(this.view.goods, page).map((row) =>
      row.isPostageDiscount ? { ...row, isPostageDiscount: false } : row,
    );
    this.show({ goods: [...this.view.goods, ...rows], isAllLoaded: isLast });
    void this.mark(run, rows);
  }

  /** What the stalls offer is asked for when the goods are on the screen already. */
  private async mark(run: object, rows: readonly GoodsRow[]): Promise<void> {
    const marks = await fetchStallMarks(this.zdid, rows);
    if (run === this.run) this.show({ goods: withStallMarks(this.view.goods, marks) });
  }

  private show(change: Partial<GoodsView>): void {
    this.view = { ...this.view, ...change };
    this.onChange(this.view);
  }
}
