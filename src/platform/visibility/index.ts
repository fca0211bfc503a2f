import type { ObserveVisibility } from './types';

/** Not needed on phones: native animations that are off-screen cost JavaScript nothing. */
export const observeVisibility = ((_node, _onChange) => () => undefined) satisfies ObserveVisibility;
