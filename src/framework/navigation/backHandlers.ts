export interface BackHandler {
  key: string;
  handler?: () => void;
  /** The key of the screen that takes it; an overlay lies over all of them. */
  screen?: string;
}

/** Handlers that get the back key before the screens do; only the last one is called. */
export const customBackHandler: BackHandler[] = [];

const listeners = new Set<() => void>();

const notify = ({ screen }: BackHandler): void => {
  if (screen) listeners.forEach((listener) => listener());
};

export const addBackHandler = (key: string, handler?: () => void, screen?: string): void => {
  if (!key) return;
  const entry = { key, handler, screen };
  customBackHandler.push(entry);
  notify(entry);
};

export const deleteBackHandler = (key: string): void => {
  const index = customBackHandler.findLastIndex((entry) => (entry.key || '') === key);
  if (key && index >= 0) customBackHandler.splice(index, 1).forEach(notify);
};

/** For `useSyncExternalStore`, with `getScreensWithBackHandler`. */
export const subscribeToBackHandlers = (listener: () => void): (() => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

/** The keys of all screens that take the back key. */
export const getScreensWithBackHandler = (): string =>
  customBackHandler.flatMap(({ screen }) => screen ?? []).join(' ');
