import { List } from 'immutable';
import type { Reducer, StoreEnhancer } from 'redux';
import type { StoreAction } from '../store/actions';
import { isNode, type Node } from '../store/conversion';

/** The restored values, by branch and sub-key. */
export type RestoredState = Record<string, Node>;

const RESTORE = 'persistence/RESTORE';

export const restoreAction = (payload: RestoredState): StoreAction => ({ type: RESTORE, payload });

const typeOf = (value: unknown): string => {
  if (isNode(value)) return 'record';
  return List.isList(value) ? 'list' : typeof value;
};

/** Screens rely on the types of the default state. An empty text is always allowed, since writing null stores one. */
const hasExpectedType = (value: unknown, standard: unknown): boolean =>
  value === '' || standard === undefined || standard === null || typeOf(value) === typeOf(standard);

/** Merges the stored sub-keys into branches that haven't been changed since the start. */
const mergeRestored = (tree: Node, created: Node, restored: RestoredState): Node =>
  tree.map((branch, topKey) => {
    const stored = restored[topKey];
    if (!stored || !isNode(branch) || branch !== created.get(topKey)) return branch;
    return branch.merge(stored.filter((value, subKey) => hasExpectedType(value, branch.get(subKey))));
  });

/** Store enhancer that restores the persisted branches. */
export const rehydration = ((createStore) => (reducer, created) => {
  const reduce = reducer as unknown as Reducer<Node, StoreAction>;
  const withRestore = (tree: Node, action: StoreAction): Node =>
    action.type === RESTORE
      ? mergeRestored(tree, created as unknown as Node, action.payload as RestoredState)
      : reduce(tree, action);
  return createStore(withRestore as unknown as typeof reducer, created);
}) satisfies StoreEnhancer;
