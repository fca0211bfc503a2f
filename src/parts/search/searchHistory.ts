import type { StateKey } from '../../framework/store/stateKey';
import { Store } from '../../framework/store/Store';

export type SearchHistory = StateKey<string[]>;

/** Puts what was searched in front of what was searched before. */
export const noteKeyword = (history: SearchHistory, keyword: string): void => {
  const others = (Store.get(history) ?? []).filter((one) => one !== keyword);
  Store.update(history, [keyword, ...others]);
};
