import type { StateKey } from '../../framework/store/stateKey';
import { Store } from '../../framework/store/Store';

export type SearchHistory = StateKey<string[]>;

/** Puts a keyword first in the history. With `keepsPlace`, one that is there already stays where it is. */
export const saveKeyword = (history: SearchHistory, keyword: string, keepsPlace = false): void => {
  const keywords = Store.get(history) ?? [];
  if (keepsPlace && keywords.includes(keyword)) return;
  const others = keywords.filter((one) => one !== keyword);
  Store.update(history, [keyword, ...others]);
};
