import type { Splash } from './types';

/** In the browser the page itself is the splash screen. */
export const splash = {
  keep: () => undefined,
  hide: () => undefined,
} satisfies Splash;
