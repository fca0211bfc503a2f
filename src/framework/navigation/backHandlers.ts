export interface BackHandler {
  key: string;
  handler?: () => void;
  /** The key of the screen that takes it; an overlay lies over all of them. */
  screen?: string;
}

/** What takes the back key before the screens do; the last entry is asked. */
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

/** For `useSyncExternalStore`, with `readBackScreens`. */
export const watchBackScreens = (listener: () => void): (() => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

/** The keys of all screens that take the back key. */
export const readBackScreens = (): string => customBackHandler.flatMap(({ screen }) => screen ?? []).join(' ');
