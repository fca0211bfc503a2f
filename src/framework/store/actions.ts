export type ListChange = 'update' | 'shift' | 'pop' | 'unshift' | 'push';
export type ActionKind = 'list' | 'set';

export interface StoreAction {
  type: string;
  meta?: { storeKey: string; persistentChange?: ListChange; uniqueKey?: string };
  payload?: unknown;
}

const kinds = { plain: 'UPDATE', list: 'UPDATE_LIST', set: 'UPDATE_SET' };

/** "tab" becomes "Tab/UPDATE", by which the page analytics recognise a change of the tab. */
export const getActionType = (topKey: string, kind?: ActionKind): string => {
  const branch = kind ? `${topKey}_` : topKey.charAt(0).toUpperCase() + topKey.slice(1);
  return `${branch}/${kinds[kind ?? 'plain']}`;
};
