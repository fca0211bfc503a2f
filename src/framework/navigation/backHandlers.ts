export interface BackHandler {
  key: string;
  handler?: () => void;
  /** The route key of the screen from which people can't swipe back meanwhile. */
  screen?: string;
  /** It closes something that lies over all screens. */
  isOverlay?: boolean;
}

/** Handlers that are called before the screens' own; only the last one is called. */
export const customBackHandler: BackHandler[] = [];

const listeners = new Set<() => void>();

const notify = ({ screen }: BackHandler): void => {
  if (screen) listeners.forEach((listener) => listener());
};

export const addBackHandler = (
  key: string,
  handler?: () => void,
  about?: Pick<BackHandler, 'screen' | 'isOverlay'>,
): void => {
  if (!key) return;
  const entry = { key, handler, ...about };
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

/** The route keys of all screens that handle the back button. */
export const getScreensWithBackHandler = (): string =>
  customBackHandler.flatMap(({ screen }) => screen ?? []).join(' ');
