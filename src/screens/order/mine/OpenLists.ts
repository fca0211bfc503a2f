import type { Absence } from '../../../components/base/subscribeToChanges';

interface OpenList {
  refresh: () => Promise<unknown>;
  lookAgain: (ids: readonly string[]) => Promise<void>;
  reread: (ids: readonly string[]) => Promise<void>;
}

/** The lists of one screen, which hears from others what has changed. */
export class OpenLists {
  private lists = new Set<OpenList>();

  join(list: OpenList): () => void {
    this.lists.add(list);
    return () => void this.lists.delete(list);
  }

  look = (told: readonly (readonly string[])[], back: Absence | boolean = false): Promise<unknown> => {
    const ids = [...new Set(told.flat())];
    const readAgain = (list: OpenList): Promise<unknown> => {
      if (told.some((orders) => orders.length === 0)) return list.refresh();
      return back ? list.lookAgain(ids) : list.reread(ids);
    };
    return Promise.all([...this.lists].map(readAgain));
  };
}
