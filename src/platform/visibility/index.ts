import type { ObserveVisibility } from './types';

/** Phones don't tell. Native animations that are off-screen cost JavaScript nothing there. */
export const observeVisibility = ((_node, _onChange) => () => undefined) satisfies ObserveVisibility;
