import { askAgain } from './askAgain';

const known = new Map<string, Promise<unknown>>();

/**
 * For lists that change too rarely to be read twice in a run of the app, by however many at once. One that couldn't be
 * had is asked for again the next time.
 */
export const once = <List>(key: string, load: () => Promise<List>): Promise<List> => {
  const running = known.get(key) as Promise<List> | undefined;
  if (running) return running;
  const loading = askAgain(load);
  known.set(key, loading);
  loading.catch(() => known.delete(key));
  return loading;
};

/** As at the start of the app. */
export const forgetAll = (): void => known.clear();
