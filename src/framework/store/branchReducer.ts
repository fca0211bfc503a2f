import { List } from 'immutable';
import { getActionType, type ListChange, type StoreAction } from './actions';
import { isNode, toStored } from './conversion';
import { readAt, splitPath, writeAt } from './path';

export type BranchReducer = (branch: unknown, action: StoreAction) => unknown;

const asList = (value: unknown): List<unknown> => {
  if (value === undefined) return List();
  if (List.isList(value)) return value;
  throw new Error('The value in the state is not a list');
};

const fieldOf = (item: unknown, field: string): unknown => {
  if (isNode(item)) return item.get(field);
  return typeof item === 'object' && item !== null ? (item as Record<string, unknown>)[field] : undefined;
};

/** The server sends ids both as numbers and as texts: 5 and "5" are the same record. */
const isSameId = (one: unknown, other: unknown): boolean => one !== undefined && String(one) === String(other);

const replaceItem = (list: List<unknown>, payload: unknown): List<unknown> => {
  const { key, ...item } = (payload ?? {}) as Record<string, unknown>;
  if (typeof key !== 'string') return list;
  const index = list.findIndex((candidate) => isSameId(fieldOf(candidate, key), item[key]));
  return index < 0 ? list : list.set(index, item);
};

const addItems = (list: List<unknown>, change: ListChange | undefined, payload: unknown): List<unknown> => {
  if (Array.isArray(payload)) return list.concat(payload as unknown[]);
  return change === 'unshift' ? list.unshift(payload) : list.push(payload);
};

const changeList = (value: unknown, change: ListChange | undefined, payload: unknown): unknown => {
  if (change === 'push' || change === 'unshift') return addItems(asList(value), change, payload);
  if (value === undefined) return value;
  if (change === 'shift') return asList(value).shift();
  if (change === 'pop') return asList(value).pop();
  return change === 'update' ? replaceItem(asList(value), payload) : value;
};

const removeDuplicates = (list: List<unknown>, uniqueKey: string): List<unknown> => {
  const seen = new Set<unknown>();
  return list.filter((item) => {
    const id = fieldOf(item, uniqueKey);
    if (seen.has(id)) return false;
    seen.add(id);
    return true;
  });
};

/** The reducer of one top-level key: handles that key's three kinds of write, and ignores all others. */
export const branchReducer = (topKey: string): BranchReducer => {
  const plain = getActionType(topKey);
  const list = getActionType(topKey, 'list');
  const set = getActionType(topKey, 'set');

  return (branch, { type, meta, payload }) => {
    if (type !== plain && type !== list && type !== set) return branch;
    const path = splitPath(meta?.storeKey ?? '');
    const value = readAt(branch, path);

    let next: unknown;
    if (type === plain) next = toStored(payload);
    else if (type === list) next = changeList(value, meta?.persistentChange, payload);
    else next = removeDuplicates(addItems(asList(value), meta?.persistentChange, payload), meta?.uniqueKey ?? 'id');

    return next === value ? branch : writeAt(branch, path, next);
  };
};
