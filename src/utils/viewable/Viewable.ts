/**
 * Goods grids draw a card without its badges while it is far from the screen. A grid reports its movements with
 * `next`; after a pause its tracker asks for new marks with `onViewableItemsChange`.
 */
export { clearViewable, onViewableItemsChange, type MarkedRow } from './marks';
export { getId, mount, next, unmount } from './trackers';

/** What grids pass to their cards, which then heed `isViewable`. */
export const isOptimize = true;
