import { FilterDrawer, type FilterDrawerProps } from '../drawer/FilterDrawer';
import { closeDrawer, openDrawer } from '@/parts/drawer/openDrawer';
import type { FilterMap } from '../FilterPanel';
import { toggleGoodsFilter } from './goodsFilters';
import { goodsPanels, type GoodsFilterOptions } from './goodsPanels';

interface Props extends GoodsFilterOptions, Pick<FilterDrawerProps, 'filters'> {
  /** What "重置" returns to; nothing chosen if absent. */
  start?: FilterMap;
  onUpdate: NonNullable<FilterDrawerProps['onUpdate']>;
}

/** Slides the goods filter in over a list, which applies every choice at once. */
export const showSlideGoodsFilter = ({ filters, start = {}, onUpdate, ...offer }: Props): void =>
  openDrawer(
    'side_bar_slider_goods_filter',
    <FilterDrawer
      panelsOf={(chosen) => goodsPanels(chosen, offer)}
      filters={filters}
      start={start}
      choose={toggleGoodsFilter}
      onUpdate={onUpdate}
      onConfirm={closeDrawer}
    />,
  );
