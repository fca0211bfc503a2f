import type { Splash } from './types';

/** In the browser the page itself is the splash screen. */
export const splash = {
  keepVisible: () => undefined,
  hide: () => undefined,
} satisfies Splash;
