import type { StateKey } from '../../../framework/store/stateKey';
import { Store } from '../../../framework/store/Store';
import type { OrderPages } from './OrderPages';

interface Signals {
  /** Orders to be read again. */
  ids: StateKey<string[]>;
  /** Everything is to be read again. */
  trigger: StateKey<boolean>;
}

/** The lists of one screen, which hears from others what has changed. */
export class OpenLists {
  private lists = new Set<OrderPages>();
  private stopHearing?: () => void;

  constructor(private signals: Signals) {}

  join(list: OrderPages): () => void {
    this.lists.add(list);
    return () => void this.lists.delete(list);
  }

  listen(): void {
    this.hear();
    this.stopHearing = Store.subscribe(this.hear);
  }

  stop(): void {
    this.stopHearing?.();
  }

  /** For a buyer who comes back: a second phone may have been busy meanwhile. */
  lookAgain(): void {
    for (const list of this.lists) void list.lookAgain();
  }

  private hear = (): void => {
    const { ids, trigger } = this.signals;
    if (Store.getStored(trigger)) {
      Store.update(trigger, false);
      for (const list of this.lists) void list.refresh();
    }
    const changed = Store.get(ids) ?? [];
    if (changed.length === 0) return;
    Store.update(ids, []);
    for (const list of this.lists) void list.reread([...new Set(changed)]);
  };
}
