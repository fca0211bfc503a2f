import { ApiClient } from '../../../framework/api/ApiClient';
import type { OrderRecord } from '../../../framework/api/records/order';
import type { PageOf } from '../../../parts/list/Pages';
import { ShrinkingPages } from '../../../parts/list/ShrinkingPages';
import { correctOrders, getOrderDetail } from '../../../utils/order/getOrderDetail';

export interface OrderFilter {
  onlyOutOfStock: boolean;
  onlyPaySpread: boolean;
}

export interface OrderSearchQuery {
  /** The field that is searched. */
  filterCode: string;
  keyword: string;
}

export interface OrderChoice {
  /** The key of a tab. */
  type: string;
  filter?: OrderFilter;
  search?: OrderSearchQuery;
}

const PAGE_SIZE = 10;

const requestOf = ({ type, filter, search }: OrderChoice) => ({
  type,
  platform: 'app' as const,
  ...(filter && { hasLack: filter.onlyOutOfStock, hasPayTheDifference: filter.onlyPaySpread }),
  ...(search && { [search.filterCode || 'orderID']: search.keyword }),
});

/** A buyer's orders, the latest first. They leave a tab with their state. */
export class OrderPages extends ShrinkingPages<OrderRecord, OrderChoice> {
  protected override readonly pageSize = PAGE_SIZE;
  protected override readonly failureWords = '获取订单列表失败';
  override keyOf = ({ id }: OrderRecord): unknown => id;

  protected override async fetchOne(page: number, choice: OrderChoice): Promise<PageOf<OrderRecord>> {
    const { data } = await ApiClient.orderv2.getOrders({ ...requestOf(choice), page, pageSize: PAGE_SIZE });
    const { items, total } = data;
    const isLast = items.length < PAGE_SIZE || page * PAGE_SIZE >= total;
    return { rows: await correctOrders(items), isLast };
  }

  patch(order: OrderRecord): void {
    this.change((rows) => rows.map((row) => (row.id === order.id ? order : row)));
  }

  /** Reads single orders again. One that can't be had stays as it is. */
  async reread(ids: readonly string[]): Promise<void> {
    // What is on its way may be older than the change.
    if (this.view.isRefreshing && ids.length > 0) await this.refresh();
    const shown = ids.filter((id) => this.view.rows.some((row) => row.id === id));
    await Promise.all(
      shown.map((id) =>
        getOrderDetail(id)
          .then((order) => this.patch(order))
          .catch((error: unknown) => console.log('订单未更新', id, error)),
      ),
    );
  }

  /** Looks quietly what has become of the latest orders and of those named; others further down keep their place. */
  async lookAgain(ids: readonly string[] = []): Promise<void> {
    const { run } = this;
    const isBusy = (): boolean => run !== this.run || this.view.isRefreshing || this.view.isLoadingMore;
    if (isBusy()) return this.reread(ids);
    if (this.view.rows.length === 0) {
      await this.refresh();
      return;
    }
    try {
      const { rows, isLast } = await this.fetchOne(1, this.chosen);
      if (isBusy()) return;
      const fresh = new Set(rows.map(({ id }) => id));
      const oldest = isLast ? 0 : (rows.at(-1)?.createTime ?? 0);
      this.remove(({ id, createTime }) => !fresh.has(id) && createTime > oldest);
      this.change((held) => [...rows, ...held.filter(({ id }) => !fresh.has(id))]);
      await this.reread(ids.filter((id) => !fresh.has(id)));
    } catch (error) {
      console.log('订单列表未更新', error);
    }
  }
}
