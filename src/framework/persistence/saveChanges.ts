import { AppState } from 'react-native';
import { storage } from '@/platform/storage';
import type { RawStore } from '../store/Store';
import type { BranchEntry } from './BranchEntry';

/** Milliseconds. Changes within this time after the first one are saved together. */
const SAVE_DELAY = 300;

export const entryName = (topKey: string): string => `state/${topKey}`;

/** Writes the entries of changed branches, shortly after the change and at once when the app goes to the background. */
export const saveChanges = (store: RawStore, entries: ReadonlyMap<string, BranchEntry>): void => {
  const unsaved = new Set<string>();
  let timer: ReturnType<typeof setTimeout> | undefined;

  const write = async (topKey: string): Promise<void> => {
    try {
      await storage.set(entryName(topKey), String(entries.get(topKey)));
    } catch (error) {
      unsaved.add(topKey);
      console.warn(`The state's branch "${topKey}" was not saved`, error);
    }
  };

  const save = (): void => {
    clearTimeout(timer);
    timer = undefined;
    for (const [topKey, entry] of entries) if (entry.update(store.getState().get(topKey))) unsaved.add(topKey);
    const changed = [...unsaved];
    unsaved.clear();
    for (const topKey of changed) void write(topKey);
  };

  const saveSoon = (): void => {
    timer ??= setTimeout(save, SAVE_DELAY);
  };

  store.subscribe(saveSoon);
  AppState.addEventListener('change', (state) => {
    if (state !== 'active') save();
  });
  // Values generated at the first start, such as the install id, must be the same next time.
  saveSoon();
};
