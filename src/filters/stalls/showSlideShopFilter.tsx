import { closeDrawer, openDrawer } from '../../parts/drawer/openDrawer';
import { ShopsFilter, type ShopsFilterProps } from './ShopsFilter';

/** Slides the stall filter in over a list, which follows every choice at once. */
export const showSlideShopFilter = (props: Omit<ShopsFilterProps, 'onClose'>): void =>
  openDrawer('side_bar_slider_shop_filter', <ShopsFilter {...props} onClose={closeDrawer} />);
