import type { FilterItem, FilterPanel } from '../FilterPanel';

export const itemsOf = ({ items }: FilterPanel): readonly FilterItem[] => (typeof items === 'function' ? [] : items);

/** A panel's items under the panel's own title, or in groups, each under its parent item's title. */
export const sectionsOf = (panel: FilterPanel): FilterPanel[] => {
  const items = itemsOf(panel);
  const groups = items.flatMap(({ childPanel }) => (typeof childPanel === 'object' ? [childPanel] : []));
  return items.length > 0 && groups.length === items.length ? groups : [panel, ...groups];
};
