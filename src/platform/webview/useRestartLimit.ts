import { useRef } from 'react';
import { monotonicNow } from '../monotonicClock';

/** Milliseconds, enough to load a page on a bad network. */
const SOON = 60_000;

/**
 * Phones end the process that draws a page when they need its memory: then it may start again. One that ends again soon
 * is ended by its own page, and would be so for ever.
 */
export const useRestartLimit = (): (() => boolean) => {
  const lastStart = useRef(-Infinity);
  return () => {
    const isAllowed = monotonicNow() - lastStart.current > SOON;
    if (isAllowed) lastStart.current = monotonicNow();
    return isAllowed;
  };
};
