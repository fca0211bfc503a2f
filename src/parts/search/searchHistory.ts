import type { StateKey } from '@/framework/store/stateKey';
import { Store } from '@/framework/store/Store';

export type SearchHistory = StateKey<string[]>;

/** Moves a keyword to the top of the history. With `keepsPlace`, one that is already there keeps its position. */
export const saveKeyword = (history: SearchHistory, keyword: string, keepsPlace = false): void => {
  const keywords = Store.get(history) ?? [];
  if (keepsPlace && keywords.includes(keyword)) return;
  const others = keywords.filter((one) => one !== keyword);
  Store.update(history, [keyword, ...others]);
};
