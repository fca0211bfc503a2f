import type { Look } from '../../../components/base/hearChanges';
import type { OrderPages } from './OrderPages';

/** The lists of one screen, which hears from others what has changed. */
export class OpenLists {
  private lists = new Set<OrderPages>();

  join(list: OrderPages): () => void {
    this.lists.add(list);
    return () => void this.lists.delete(list);
  }

  look: Look<'orders'> = (told, isBack) => {
    const ids = [...new Set(told.flat())];
    const readAgain = (list: OrderPages): Promise<unknown> => {
      if (told.some((orders) => orders.length === 0)) return list.refresh();
      return isBack ? list.lookAgain(ids) : list.reread(ids);
    };
    return Promise.all([...this.lists].map(readAgain));
  };
}
