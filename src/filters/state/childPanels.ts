import type { FilterItem, FilterPanel } from '../FilterPanel';
import { isEqual } from './items';

const parents = new Map<string, FilterItem>();

/** Notes which item a child panel was opened from. */
export const updatePanelParent = (item: FilterItem, panel: FilterPanel): void => void parents.set(panel.key, item);

export const checkIsChild = (item: FilterItem, panel: FilterPanel): boolean => {
  const parent = parents.get(panel.key);
  return parent !== undefined && isEqual(parent, item);
};
