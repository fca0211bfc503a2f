import { useDeferredValue, type ReactNode } from 'react';

/**
 * Children that a page's first frame can do without. They are rendered right after it, in short steps between which the
 * app takes touches: so the page stands soon after the tap, even on a cheap phone.
 */
export const Deferred = ({ children }: { children: ReactNode }) => useDeferredValue(true, false) && children;
