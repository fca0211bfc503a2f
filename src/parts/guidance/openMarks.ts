import { useSyncExternalStore } from 'react';

const marks = new Set<string>();
const listeners = new Set<() => void>();

const updateMarks = (update: () => void): void => {
  update();
  listeners.forEach((listener) => listener());
};

/** A coach mark has come. Gives the step that says it has gone. */
export const registerMark = (name: string): (() => void) => {
  updateMarks(() => marks.add(name));
  return () => updateMarks(() => marks.delete(name));
};

const subscribe = (listener: () => void): (() => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

/** Other hints wait for it: nobody reads two at once. */
export const useHasMark = (): boolean => useSyncExternalStore(subscribe, () => marks.size > 0);
