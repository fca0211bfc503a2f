import { useDeferredValue, type ReactNode } from 'react';

/**
 * What a page needn't have in its first picture. It is drawn right after that, in short steps between which the app
 * takes touches: so the page stands soon after the tap, even on a cheap phone.
 */
export const Deferred = ({ children }: { children: ReactNode }) => useDeferredValue(true, false) && children;
