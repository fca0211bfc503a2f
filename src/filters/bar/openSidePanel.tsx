import type { FilterMap, FilterPanel } from '../FilterPanel';
import { closeDrawer, openDrawer } from '@/parts/drawer/openDrawer';
import { FilterDrawer } from '../drawer/FilterDrawer';
import { select, selectedIn } from '../state/filterMap';

const withDefaults = (filters: FilterMap, panels: readonly FilterPanel[]): FilterMap =>
  panels.reduce((map, panel) => select(map, panel, panel.defaultValue ?? []), filters);

const isMissing = (filters: FilterMap) => (panel: FilterPanel) =>
  Boolean(panel.isRequire) && selectedIn(filters, panel).length === 0;

/** Slides the other filters in from the right. Only "确定" applies them. */
export const openSidePanel = (
  panels: readonly FilterPanel[],
  filters: FilterMap,
  onSelectChanged: (filters: FilterMap) => void,
): void => {
  const applyFilters = (chosen: FilterMap): void => {
    closeDrawer();
    onSelectChanged(chosen);
  };
  openDrawer(
    'side_bar_slider_factory_list',
    <FilterDrawer
      panelsOf={() => panels}
      filters={withDefaults(filters, panels.filter(isMissing(filters)))}
      start={withDefaults(filters, panels)}
      onConfirm={applyFilters}
    />,
  );
};
