const cache = new Map<string, Promise<unknown>>();

/**
 * Loads a list once in a run of the app, however many callers need it. For lists that hardly ever change. After a
 * failure the next call tries again.
 */
export const once = <List>(key: string, load: () => Promise<List>): Promise<List> => {
  const running = cache.get(key) as Promise<List> | undefined;
  if (running) return running;
  const loading = load();
  cache.set(key, loading);
  loading.catch(() => cache.delete(key));
  return loading;
};

/** Clears the cache, as at the start of the app. */
export const clearOnceCache = (): void => cache.clear();
