import { useSyncExternalStore } from 'react';

const marks = new Set<string>();
const listeners = new Set<() => void>();

const change = (act: () => void): void => {
  act();
  listeners.forEach((listener) => listener());
};

/** A coach mark has come. Gives the step that says it has gone. */
export const noteMark = (name: string): (() => void) => {
  change(() => marks.add(name));
  return () => change(() => marks.delete(name));
};

const subscribe = (listener: () => void): (() => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

/** Other hints wait for it: nobody reads two at once. */
export const useHasMark = (): boolean => useSyncExternalStore(subscribe, () => marks.size > 0);
