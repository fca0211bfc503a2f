import type { EnableMouseDrag } from './types';

/** Phones have no mouse. */
export const enableMouseDrag = ((_node) => () => undefined) satisfies EnableMouseDrag;
