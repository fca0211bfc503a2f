import { useSyncExternalStore } from 'react';

const marks = new Set<string>();
const listeners = new Set<() => void>();

const updateMarks = (update: () => void): void => {
  update();
  listeners.forEach((listener) => listener());
};

/** Registers a coach mark that is shown. Returns the function that removes it. */
export const registerMark = (name: string): (() => void) => {
  updateMarks(() => marks.add(name));
  return () => updateMarks(() => marks.delete(name));
};

const subscribe = (listener: () => void): (() => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

/** Other hints wait while a coach mark is open. */
export const useHasMark = (): boolean => useSyncExternalStore(subscribe, () => marks.size > 0);
