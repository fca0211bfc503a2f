import { compose } from 'redux';
import { storage } from '@/platform/storage';
import type { RawStore } from '../store/Store';
import { BranchEntry } from './BranchEntry';
import { restoreAction, type RestoredState } from './rehydration';
import { entryName, saveChanges } from './saveChanges';

/** Sub-keys by branch. An empty list or record stands for the whole branch. */
export type PersistWhiteList = Record<string, readonly string[] | object>;

type Callback = (...results: never[]) => unknown;

interface PersistTransform {
  topKey: string;
  subKeys: ReadonlySet<string>;
}

export const PERSIST_STORE_WHITE_LIST: PersistWhiteList = { user: [], session: [] };

const createPersistTransform = (whiteList: PersistWhiteList): PersistTransform[] =>
  Object.entries(whiteList).flatMap(([topKey, subKeys]) =>
    Array.isArray(subKeys) && subKeys.length > 0 ? [{ topKey, subKeys: new Set(subKeys as string[]) }] : [],
  );

const createEntries = (whiteList: PersistWhiteList): Map<string, BranchEntry> => {
  const entries = new Map(Object.keys(whiteList).map((topKey) => [topKey, new BranchEntry()]));
  for (const { topKey, subKeys } of createPersistTransform(whiteList)) entries.set(topKey, new BranchEntry(subKeys));
  return entries;
};

/**
 * Reads all entries at once, or one by one if that fails, so that one unreadable entry doesn't affect the others.
 * Returns a function that gives each text.
 */
const readTexts = async (topKeys: readonly string[]): Promise<(topKey: string) => Promise<string | null>> => {
  try {
    const texts = await storage.getMany(topKeys.map(entryName));
    return async (topKey) => texts[topKeys.indexOf(topKey)] ?? null;
  } catch {
    return (topKey) => storage.get(entryName(topKey));
  }
};

/** Returns the first failure and everything that could be read. */
const restore = async (
  store: RawStore,
  entries: ReadonlyMap<string, BranchEntry>,
): Promise<[failure: unknown, restored: RestoredState]> => {
  let failure: unknown;
  const restored: RestoredState = {};
  const textOf = await readTexts([...entries.keys()]);
  const readBranch = async (topKey: string, entry: BranchEntry): Promise<void> => {
    try {
      restored[topKey] = entry.read((await textOf(topKey)) ?? '');
    } catch (error) {
      failure ??= error;
      // Marks the defaults as stored: they must not overwrite the stored entry before something in the branch changes.
      entry.update(store.getState().get(topKey));
    }
  };
  await Promise.all([...entries].map(([topKey, entry]) => readBranch(topKey, entry)));
  store.dispatch(restoreAction(restored));
  return [failure, restored];
};

/** Stores chosen branches of the Store on the phone, and restores them at the next start. */
export const Persistor = {
  createPersistTransform,

  /**
   * The last callback gets the read failure, if any, and the restored state; each earlier one gets the result of the
   * one after it.
   */
  init(store: RawStore, whiteList: PersistWhiteList = PERSIST_STORE_WHITE_LIST, callbacks: readonly Callback[]): void {
    const entries = createEntries(whiteList);
    void restore(store, entries).then((outcome) => {
      saveChanges(store, entries);
      compose(...callbacks)(...outcome);
    });
  },
};
