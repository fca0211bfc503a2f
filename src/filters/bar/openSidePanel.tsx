import type { FilterMap, FilterPanel } from '../FilterPanel';
import { closeDrawer, openDrawer } from '../../parts/drawer/openDrawer';
import { SidePanel } from './SidePanel';

/** Slides the other filters in from the right. Whoever leaves without "确定" leaves everything as it was. */
export const openSidePanel = (
  panels: readonly FilterPanel[],
  filters: FilterMap,
  onSelectChanged: (filters: FilterMap) => void,
): void => {
  const take = (chosen: FilterMap): void => {
    closeDrawer();
    onSelectChanged(chosen);
  };
  openDrawer('side_bar_slider_factory_list', <SidePanel panels={panels} filters={filters} onSelectChanged={take} />);
};
