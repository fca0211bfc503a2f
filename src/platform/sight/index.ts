import type { WatchSight } from './types';

/** Phones move what is out of sight at no cost to JavaScript: nobody needs to know. */
export const watchSight = ((_node, _tell) => () => undefined) satisfies WatchSight;
