import type { ObserveVisibility } from './types';

/** Phones move what is out of sight at no cost to JavaScript: nobody needs to know. */
export const observeVisibility = ((_node, _tell) => () => undefined) satisfies ObserveVisibility;
