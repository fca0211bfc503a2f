import { retryOnNetworkError } from './retryOnNetworkError';

const cache = new Map<string, Promise<unknown>>();

/**
 * For lists that change too rarely to be read twice in a run of the app, by however many at once. One that couldn't be
 * had is asked for again the next time.
 */
export const once = <List>(key: string, load: () => Promise<List>): Promise<List> => {
  const running = cache.get(key) as Promise<List> | undefined;
  if (running) return running;
  const loading = retryOnNetworkError(load);
  cache.set(key, loading);
  loading.catch(() => cache.delete(key));
  return loading;
};

/** As at the start of the app. */
export const clearOnceCache = (): void => cache.clear();
