import type { FilterMap, FilterPanel } from '../FilterPanel';
import { familyOf } from './filterMap';

/**
 * The text of the bar's button: the choice itself where there is one and `showsChoice` allows it, else the panel's
 * name. Names of parts, such as floors, mean nothing alone: there the panel shows their number.
 */
export const getItemName = (panel: FilterPanel, filters: FilterMap, showsChoice: boolean): string => {
  const own = filters[panel.key]?.selectedItems ?? [];
  const { panelName = own[0]?.name ?? '' } = panel;
  const count = familyOf(filters, panel).reduce((sum, { selectedItems }) => sum + selectedItems.length, 0);
  if (!showsChoice || count === 0) return panelName;
  return count === 1 && own[0] ? own[0].name : `${panelName}(${count})`;
};
