import type { ImageCache } from './types';

/** The browser looks after its own pictures and lets no page measure or clear them. */
export const imageCache = {
  getSize: () => Promise.resolve(0),
  clear: () => Promise.resolve(true),
} satisfies ImageCache;
