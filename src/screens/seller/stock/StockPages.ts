import { ApiClient } from '../../../framework/api/ApiClient';
import type { StockBatch, StockStatus } from '../../../framework/api/records/stock';
import { changes } from '../../../framework/events/changes';
import { Pages, type PageOf } from '../../../parts/list/Pages';
import { askAgain } from '../../../utils/common/askAgain';
import { cancelledRows, rowKey, toRow, withoutReported, type StockRow } from './stockRows';
import { STOCK_STATUS, type StockAction } from './stockStatus';
import { whatBecameOf } from './whatBecameOf';

export interface StockChoice {
  /** A goods number. */
  keyword: string;
  /** When it was cancelled, in Unix seconds. */
  startDate?: number;
  endDate?: number;
}

/**
 * "late": what was sent before had arrived, although its answer hadn't. "changed": so much has changed meanwhile that
 * the owner has to look first. In both cases nothing was sent.
 */
type Outcome = 'done' | 'late' | 'changed';

const PAGE_SIZE = 10;

const calls: Record<StockAction, (batch: StockBatch) => Promise<unknown>> = {
  [STOCK_STATUS.ready]: (batch) => ApiClient.seller.setStockPrepared(batch),
  [STOCK_STATUS.outOfStock]: (batch) => ApiClient.seller.setOutOfStock(batch),
  [STOCK_STATUS.delist]: (batch) => ApiClient.seller.setSkuShopSelling(batch),
};

/** What dropship orders need from a stall, as far as it stands under one tab. */
export class StockPages extends Pages<StockRow, StockChoice> {
  protected override readonly failureWords = '获取备货数据失败';
  /** The rows as they were when something was sent of which nobody knows what has become. */
  private unclear?: readonly StockRow[];

  constructor(
    private readonly shopID: number,
    private readonly status: StockStatus,
  ) {
    super({ keyword: '' });
  }

  override keyOf = rowKey;

  protected override async fetchPage(page: number, choice: StockChoice): Promise<PageOf<StockRow>> {
    const { shopID, status } = this;
    const { keyword, startDate: cancelTimeGte, endDate: cancelTimeLte } = choice;
    const query = { shopID, status, page, pageSize: PAGE_SIZE, itemNo: keyword || undefined };
    if (status === STOCK_STATUS.refund) {
      const { items } = (await ApiClient.seller.getStockCanceledList({ ...query, cancelTimeGte, cancelTimeLte })).data;
      return { rows: items.flatMap(cancelledRows), isLast: items.length < PAGE_SIZE };
    }
    const { items } = (await ApiClient.seller.getStockList(query)).data;
    return { rows: items.map(toRow), isLast: items.length < PAGE_SIZE };
  }

  replace = (row: StockRow): void =>
    this.change((rows) => rows.map((one) => (rowKey(one) === rowKey(row) ? row : one)));

  /** Reports the chosen pieces, once. */
  async send(action: StockAction): Promise<Outcome> {
    const { rows } = this.view;
    if (this.unclear) {
      const earlier = await this.lookFor(this.unclear);
      if (earlier !== 'untouched') return earlier === 'done' ? 'late' : 'changed';
    }
    const preparedSKUs = rows.flatMap(({ details }) =>
      details.flatMap(({ id, checked, readyCount }) => (checked ? [{ id, count: readyCount }] : [])),
    );
    try {
      await calls[action]({ shopID: this.shopID, preparedSKUs });
    } catch (error) {
      this.unclear = rows;
      const became = await this.lookFor(rows).catch(() => undefined);
      if (became === 'changed') void this.refresh();
      if (became !== 'done') throw error;
    }
    // Before the list has been read again nobody may report the same pieces once more.
    this.change(withoutReported);
    const isMeant = ({ details }: StockRow): boolean => details.some(({ checked }) => checked);
    changes.emit(
      'goods',
      rows.filter(isMeant).map(({ goodsID }) => goodsID),
    );
    changes.emit('orders', []);
    return 'done';
  }

  private async lookFor(rows: readonly StockRow[]): ReturnType<typeof whatBecameOf> {
    const became = await askAgain(() => whatBecameOf({ shopID: this.shopID, status: this.status }, rows));
    this.unclear = undefined;
    return became;
  }
}
