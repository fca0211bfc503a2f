import { Modal } from '../../components/overlay/Modal';
import { closeSliderInside, Slider } from '../../components/overlay/Slider';
import type { FilterMap, FilterPanel } from '../FilterPanel';
import { SidePanel } from './SidePanel';

const KEY = 'side_bar_slider_factory_list';
const WIDTH = 324;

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
  Modal.open(
    {
      modalKey: KEY,
      backgroundColor: 'transparent',
      animationType: 'none',
      contentWrapperStyle: { paddingBottom: 0 },
      label: '筛选',
      onRequestClose: closeSliderInside,
    },
    <Slider viewWidth={WIDTH} onCloseSlider={() => Modal.hide(KEY)}>
      <SidePanel panels={panels} filters={filters} onSelectChanged={take} />
    </Slider>,
  );
};
