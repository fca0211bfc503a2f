import { Toast } from '../../../components/overlay/Toast';
import type { PromoteItem } from '../../../framework/api/records/advert';
import type { GoodsRow } from '../../../framework/api/records/goods';
import type { RequestError } from '../../../framework/api/RequestError';
import { Pages, type PageOf, type PagesView } from '../../list/Pages';
import { fetchGoodsRows } from './fetchGoodsRows';
import { fetchStallMarks, withStallMarks } from './stallMarks';

export interface GoodsView extends PagesView<GoodsRow> {
  /** Advert cards, one after every `interval` entries. */
  promotes?: readonly PromoteItem[];
  interval?: number;
}

export interface Promotes {
  items?: readonly PromoteItem[];
  interval?: number;
}

const INTERVAL = 10;

/** The goods of one list of a site, with advert cards between them and what their stalls offer. */
export abstract class GoodsPages<Choice = void> extends Pages<GoodsRow, Choice, GoodsView> {
  constructor(
    protected zdid: number,
    choice: Choice,
    rows?: readonly GoodsRow[],
  ) {
    super(choice, rows);
  }

  protected abstract fetchPromotes(): Promise<Promotes | undefined>;

  override keyOf = ({ gid_unique }: GoodsRow): string => gid_unique;

  /** Nobody looks at the old goods any more: the toast covers them until the new ones are there. */
  override async choose(choice: Choice): Promise<RequestError | undefined> {
    Toast.loading('加载中');
    const failure = await this.applyChoice(choice);
    Toast.hide();
    return this.showFailure(failure);
  }

  /** The same while the choice goes on: nothing may stand in its way. */
  applyFilter(choice: Choice): Promise<RequestError | undefined> {
    return super.choose(choice);
  }

  /** Brings those of the goods up to date that are in the list. */
  async refreshGoods(gids: readonly number[]): Promise<void> {
    if (gids.length === 0) return;
    // What is on its way may be older than the change.
    if (this.view.isRefreshing) await this.load();
    const shown = this.view.rows.filter(({ gid }) => gids.includes(gid)).map(({ gid }) => gid);
    if (shown.length === 0) return;
    const renewed = new Map((await fetchGoodsRows(shown)).map((row) => [row.gid, row]));
    this.updateRows((rows) =>
      rows.map((row) => {
        // How the goods got into this list is the list's own.
        const { gid_unique, spm, isPostageDiscount } = row;
        return renewed.has(row.gid) ? { ...row, ...renewed.get(row.gid), gid_unique, spm, isPostageDiscount } : row;
      }),
    );
  }

  protected override load(): Promise<RequestError | undefined> {
    const loading = super.load();
    void this.loadPromotes(this.latestLoad);
    return loading;
  }

  /** Advert cards are an extra: without them the goods stand alone. */
  private async loadPromotes(run: object): Promise<void> {
    try {
      const { items = [], interval } = (await this.fetchPromotes()) ?? {};
      if (run === this.latestLoad) this.updateView({ promotes: items, interval: interval || INTERVAL });
    } catch (error) {
      console.log('广告卡片读取失败', error);
    }
  }

  protected override appendPage({ rows, ...page }: PageOf<GoodsRow>): void {
    const { length } = this.view.rows;
    // The flag of a raw row only says that the stall may be asked about it.
    const unmarked = rows.map((row) => (row.isPostageDiscount ? { ...row, isPostageDiscount: false } : row));
    super.appendPage({ rows: unmarked, ...page });
    void this.loadStallMarks(this.latestLoad, this.view.rows.slice(length));
  }

  /** What the stalls offer is asked for when the goods are on the screen already. */
  private async loadStallMarks(run: object, rows: readonly GoodsRow[]): Promise<void> {
    const marks = await fetchStallMarks(this.zdid, rows);
    if (run === this.latestLoad) this.updateRows((shown) => withStallMarks(shown, marks));
  }
}
