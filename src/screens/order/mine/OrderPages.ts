import { ApiClient } from '../../../framework/api/ApiClient';
import type { OrderRecord } from '../../../framework/api/records/order';
import { Pages, type PageOf } from '../../../parts/list/Pages';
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

/** A buyer's orders, the latest first. */
export class OrderPages extends Pages<OrderRecord, OrderChoice> {
  protected override keyOf = ({ id }: OrderRecord): unknown => id;

  protected override async fetchPage(page: number, choice: OrderChoice): Promise<PageOf<OrderRecord>> {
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
    const shown = ids.filter((id) => this.view.rows.some((row) => row.id === id));
    await Promise.all(
      shown.map((id) =>
        getOrderDetail(id)
          .then((order) => this.patch(order))
          .catch((error: unknown) => console.log('订单未更新', id, error)),
      ),
    );
  }

  /** Looks quietly what has become of the latest orders; those further down keep their place. */
  async lookAgain(): Promise<void> {
    const { run } = this;
    const { isRefreshing, isLoadingMore, rows } = this.view;
    if (isRefreshing || isLoadingMore || rows.length === 0) return;
    try {
      const page = await this.fetchPage(1, this.chosen);
      if (run !== this.run || this.view.isRefreshing || this.view.isLoadingMore) return;
      if (this.view.rows.length <= PAGE_SIZE) return this.begin(page);
      const fresh = new Set(page.rows.map(({ id }) => id));
      const later = this.view.rows.slice(PAGE_SIZE).filter(({ id }) => !fresh.has(id));
      return this.change(() => [...page.rows, ...later]);
    } catch (error) {
      return console.log('订单列表未更新', error);
    }
  }
}
