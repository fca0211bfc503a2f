import { closeSliderInside } from '../../components/overlay/Slider';
import { slideIn } from '../parts/slideIn';
import { GoodsFilter, type GoodsFilterProps } from './GoodsFilter';

/** Slides the goods filter in over a list, which follows every choice at once. */
export const showSlideGoodsFilter = (props: Omit<GoodsFilterProps, 'onConfirm'>): void =>
  slideIn('side_bar_slider_goods_filter', <GoodsFilter {...props} onConfirm={closeSliderInside} />);
