import { ShrinkingPages } from '../../../parts/list/ShrinkingPages';

/** Orders that are looked after while they are shown. They leave a tab with their state. */
export abstract class OpenPages<Order, Choice> extends ShrinkingPages<Order, Choice> {
  protected override readonly pageSize: number = 10;
  protected override readonly failureWords: string = '获取订单列表失败';
  protected override readonly dropsOldRows = true;
  abstract override keyOf: (order: Order) => string;
  /** The later an order was placed, the more. */
  protected abstract ageOf: (order: Order) => number;
  protected abstract read: (id: string) => Promise<Order>;

  /** The screen looks after its orders at every return. */
  override reload = (): Promise<void> => Promise.resolve();

  /** In its new state the order may belong to another tab. */
  patch(order: Order): void {
    this.countRemoved();
    this.updateRows((rows) => rows.map((row) => (this.keyOf(row) === this.keyOf(order) ? order : row)));
  }

  /** Reads single orders again. One that can't be had stays as it is. */
  async reread(ids: readonly string[]): Promise<void> {
    // What is on its way may be older than the change.
    if (this.view.isRefreshing && ids.length > 0) await this.refresh();
    const shown = ids.filter((id) => this.view.rows.some((row) => this.keyOf(row) === id));
    await Promise.all(
      shown.map((id) =>
        this.read(id)
          .then((order) => this.patch(order))
          .catch((error: unknown) => console.log('订单未更新', id, error)),
      ),
    );
  }

  /** Looks quietly what has become of the latest orders and of those named; others further down keep their place. */
  async lookAgain(ids: readonly string[] = []): Promise<void> {
    const { latestLoad: run } = this;
    const isBusy = (): boolean => run !== this.latestLoad || this.view.isRefreshing || this.view.isLoadingMore;
    if (isBusy()) return this.reread(ids);
    if (this.view.rows.length === 0) {
      await this.refresh();
      return;
    }
    try {
      const { rows, isLast } = await this.fetchSinglePage(1, this.requestedChoice);
      if (isBusy()) return;
      const fresh = new Set(rows.map((row) => this.keyOf(row)));
      const last = rows.at(-1);
      const oldest = isLast || !last ? 0 : this.ageOf(last);
      this.removeRows((row) => !fresh.has(this.keyOf(row)) && this.ageOf(row) > oldest);
      this.updateRows((held) => [...rows, ...held.filter((row) => !fresh.has(this.keyOf(row)))]);
      await this.reread(ids.filter((id) => !fresh.has(id)));
    } catch (error) {
      console.log('订单列表未更新', error);
    }
  }
}
