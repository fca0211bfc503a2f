import { closeSliderInside } from '../../components/overlay/Slider';
import type { FilterMap, FilterPanel } from '../FilterPanel';
import { slideIn } from '../parts/slideIn';
import { SidePanel } from './SidePanel';

/** Slides the other filters in from the right. Whoever leaves without "确定" leaves everything as it was. */
export const openSidePanel = (
  panels: readonly FilterPanel[],
  filters: FilterMap,
  onSelectChanged: (filters: FilterMap) => void,
): void => {
  const take = (chosen: FilterMap): void => {
    closeSliderInside();
    onSelectChanged(chosen);
  };
  slideIn('side_bar_slider_factory_list', <SidePanel panels={panels} filters={filters} onSelectChanged={take} />);
};
