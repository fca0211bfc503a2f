import { FilterDrawer, type FilterDrawerProps } from '../drawer/FilterDrawer';
import { closeDrawer, openDrawer } from '../../parts/drawer/openDrawer';
import { toggleGoodsFilter } from './goodsFilters';
import { goodsPanels, type GoodsFilterOptions } from './goodsPanels';

type Props = GoodsFilterOptions & Pick<FilterDrawerProps, 'filters'> & Required<Pick<FilterDrawerProps, 'onUpdate'>>;

/** Slides the goods filter in over a list, which applies every choice at once. */
export const showSlideGoodsFilter = ({ filters, onUpdate, ...offer }: Props): void =>
  openDrawer(
    'side_bar_slider_goods_filter',
    <FilterDrawer
      panelsOf={(chosen) => goodsPanels(chosen, offer)}
      filters={filters}
      start={{}}
      choose={toggleGoodsFilter}
      onUpdate={onUpdate}
      onConfirm={closeDrawer}
    />,
  );
