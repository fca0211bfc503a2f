import type { VideoCache } from './types';

/** The browser manages its own cache. */
export const videoCache = {
  limit: () => Promise.resolve(),
  getSize: () => Promise.resolve(0),
  clear: () => Promise.resolve(),
} satisfies VideoCache;
