import type { ExitApp } from './types';

/** A page can't close itself: it goes to an empty one. */
export const exitApp = (() => location.replace('about:blank')) satisfies ExitApp;
