import { FilterDrawer, type FilterDrawerProps } from '../drawer/FilterDrawer';
import type { FilterMap } from '../FilterPanel';
import { closeDrawer, openDrawer } from '@/parts/drawer/openDrawer';
import { select } from '../state/filterMap';
import { StallKeys, stallPanels, type StallSection } from './stallPanels';

interface Props extends Pick<FilterDrawerProps, 'total'> {
  /** In their order on the screen. */
  blocks: readonly StallSection[];
  /** Those that allow several choices; services always do. */
  multiple?: readonly StallSection[];
  filters?: FilterMap;
  /** False: the number of matching stalls isn't shown. */
  showTotal?: boolean;
  /** Applies the filters to the list behind the panel. Returns how many stalls match. */
  onConfirm: (filters: FilterMap) => Promise<number | undefined>;
}

/** Slides the stall filter in over a list, which applies every choice at once. */
export const showSlideShopFilter = (props: Props): void => {
  const { blocks, multiple, filters = {}, total, showTotal = true, onConfirm } = props;
  openDrawer(
    'side_bar_slider_shop_filter',
    <FilterDrawer
      panelsOf={(chosen) => stallPanels(chosen, blocks, multiple)}
      filters={filters}
      // A reset clears only the panels that are shown.
      start={blocks.reduce((map, block) => select(map, { key: StallKeys[block] }, []), filters)}
      total={total}
      unit={showTotal ? '个档口' : undefined}
      onUpdate={onConfirm}
      onConfirm={closeDrawer}
    />,
  );
};
