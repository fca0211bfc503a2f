import type { StateKey } from '../../framework/store/stateKey';
import { Store } from '../../framework/store/Store';

export type SearchHistory = StateKey<string[]>;

/** Puts what was searched in front of what was searched before, unless it was and `keepsPlace`. */
export const saveKeyword = (history: SearchHistory, keyword: string, keepsPlace = false): void => {
  const known = Store.get(history) ?? [];
  if (keepsPlace && known.includes(keyword)) return;
  const others = known.filter((one) => one !== keyword);
  Store.update(history, [keyword, ...others]);
};
