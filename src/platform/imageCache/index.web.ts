import type { ImageCache } from './types';

/** The browser manages its own cache and lets no page measure or clear it. */
export const imageCache = {
  limit: () => undefined,
  getSize: () => Promise.resolve(0),
  clear: () => Promise.resolve(true),
} satisfies ImageCache;
