import { closeDrawer, openDrawer } from '../../parts/drawer/openDrawer';
import { GoodsFilter, type GoodsFilterProps } from './GoodsFilter';

/** Slides the goods filter in over a list, which follows every choice at once. */
export const showSlideGoodsFilter = (props: Omit<GoodsFilterProps, 'onConfirm'>): void =>
  openDrawer('side_bar_slider_goods_filter', <GoodsFilter {...props} onConfirm={closeDrawer} />);
