import { fromJS } from 'immutable';
import {
  applyMiddleware,
  compose,
  createStore,
  type Middleware,
  type Store as ReduxStore,
  type StoreEnhancer,
} from 'redux';
import { getActionType, type ListChange, type StoreAction } from './actions';
import { branchReducer, type BranchReducer } from './branchReducer';
import { connectTo, pureRender } from './connect';
import { isNode, toPlain, toStored, type Node } from './conversion';
import { readAt, splitPath } from './path';
import type { StateKey } from './stateKey';
import { mergeUnique } from './uniqueList';

export type RawStore = ReduxStore<Node, StoreAction>;

export interface StoreOptions {
  state: Record<string, unknown>;
  reducers?: Record<string, BranchReducer>;
  /** Top-level keys without a reducer of their own. */
  reducerWhiteList?: readonly string[];
  middlewares?: readonly Middleware[];
  enhancers?: readonly StoreEnhancer[];
}

interface UniqueListChange<Item> {
  stateKey: StateKey<Item[]>;
  uniqueKey: keyof Item & string;
  payload?: Item[];
  type?: 'update' | 'push' | 'unshift';
}

const rootReducer = (options: StoreOptions, initial: Node) => {
  const skipped = new Set(options.reducerWhiteList);
  const reducers = Object.entries({
    ...Object.fromEntries(
      Object.keys(options.state)
        .filter((key) => !skipped.has(key))
        .map((key) => [key, branchReducer(key)]),
    ),
    ...options.reducers,
  });
  return (tree: Node = initial, action: StoreAction): Node =>
    reducers.reduce((next, [key, reduce]) => {
      const branch = tree.get(key);
      const changed = reduce(branch, action);
      // Most writes change only one branch, so the others aren't replaced.
      return changed === branch ? next : next.set(key, changed);
    }, tree);
};

/** After each write, every card of every list reads the same few keys. */
let readValues: { tree?: Node; byKey: Map<string, unknown> } = { byKey: new Map() };

/** The whole application state: one immutable tree, read and written by dotted paths. */
export class Store {
  private static instance: Store | undefined;

  readonly store: RawStore;

  constructor(options: StoreOptions) {
    const initial = fromJS(options.state) as Node;
    const enhancer = compose(applyMiddleware(...(options.middlewares ?? [])), ...(options.enhancers ?? []));
    this.store = createStore(rootReducer(options, initial) as never, initial as never, enhancer as never) as never;
    Store.instance = this;
  }

  /** A plain copy of the value; undefined before start-up or if the path doesn't exist. */
  static get<Value>(key: StateKey<Value>): Value | undefined {
    return toPlain(Store.getStored(key)) as Value | undefined;
  }

  /** The value in its stored form: the same object until something in it is changed. */
  static getStored(this: void, key: StateKey): unknown {
    const tree = Store.instance?.store.getState();
    if (tree !== readValues.tree) readValues = { tree, byKey: new Map() };
    const { byKey } = readValues;
    if (!byKey.has(key)) byKey.set(key, readAt(tree, splitPath(key)));
    return byKey.get(key);
  }

  static update<Value>(key: StateKey<Value>, payload: Value | null | undefined): void {
    const [topKey, storeKey] = split(key);
    Store.dispatch({ type: getActionType(topKey), meta: { storeKey }, payload });
  }

  /** Changes some fields of a record, which needn't exist yet. The others aren't touched, not even converted. */
  static merge<Value extends object>(key: StateKey<Value>, fields: Partial<Value>): void {
    const stored = Store.getStored(key);
    Store.update<unknown>(key, isNode(stored) ? stored.merge(toStored(fields) as Node) : fields);
  }

  /** Stores a value at a second key, where it shares its memory with the first. */
  static copy<Value>(from: StateKey<Value>, to: StateKey<Value>): void {
    Store.update<unknown>(to, Store.getStored(from));
  }

  static updateList<Item>(key: StateKey<Item[]>, change: ListChange, payload?: unknown): void {
    const [topKey, storeKey] = split(key);
    const meta = { storeKey, persistentChange: change };
    Store.dispatch({ type: getActionType(topKey, 'list'), meta, payload });
  }

  /** Adds records to a list, without those whose `uniqueKey` is already in it. */
  static updateUniqueList<Item>({ stateKey, uniqueKey, payload = [], type = 'update' }: UniqueListChange<Item>): void {
    Store.update(stateKey, mergeUnique(Store.get(stateKey) ?? [], payload, uniqueKey, type));
  }

  static updateImulSet<Item>({ stateKey, uniqueKey, payload, type = 'push' }: UniqueListChange<Item>): void {
    const [topKey, storeKey] = split(stateKey);
    const meta = { storeKey, persistentChange: type, uniqueKey };
    Store.dispatch({ type: getActionType(topKey, 'set'), meta, payload });
  }

  static dispatch(action: StoreAction): void {
    Store.instance?.store.dispatch(action);
  }

  static subscribe(this: void, listener: () => void): () => void {
    return Store.instance?.store.subscribe(listener) ?? (() => undefined);
  }

  /**
   * Class decorator: `@Store.connect(STATEKEYS.SITE_CURRENT_SITE)` renders the component again when that value changes.
   */
  static connect = (...keys: StateKey[]) => connectTo({ subscribe: Store.subscribe, getStored: Store.getStored }, keys);

  static pureRender = pureRender;
}

const split = (key: string): [string, string] => {
  const dot = key.indexOf('.');
  return dot < 0 ? [key, ''] : [key.slice(0, dot), key.slice(dot + 1)];
};
