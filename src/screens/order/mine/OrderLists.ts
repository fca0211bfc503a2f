import type { Absence } from '@/components/base/subscribeToChanges';

interface UpdatingList {
  refresh: () => Promise<unknown>;
  reloadQuietly: (ids: readonly string[]) => Promise<void>;
  reloadOrders: (ids: readonly string[]) => Promise<void>;
}

/** The mounted lists of one screen, which all get the changes that the screen receives. */
export class OrderLists {
  private lists = new Set<UpdatingList>();

  add(list: UpdatingList): () => void {
    this.lists.add(list);
    return () => void this.lists.delete(list);
  }

  onOrdersChange = (
    changed: readonly (readonly string[])[],
    hasReturned: Absence | boolean = false,
  ): Promise<unknown> => {
    const ids = [...new Set(changed.flat())];
    const reload = (list: UpdatingList): Promise<unknown> => {
      // People come back to the place that they have left.
      if (hasReturned) return list.reloadQuietly(ids);
      return changed.some((orders) => orders.length === 0) ? list.refresh() : list.reloadOrders(ids);
    };
    return Promise.all([...this.lists].map(reload));
  };
}
