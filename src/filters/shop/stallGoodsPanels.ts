import type { StallGoodsChoice } from '../../parts/shop/goods/StallGoods';
import type { FilterMap } from '../FilterPanel';
import { mergeSimilarityPanel } from '../panels/mergeSimilarityPanel';
import { switchPanel } from '../panels/switchPanel';
import { isPanelSelect } from '../state/filterMap';

const videoPanel = switchPanel('videoPanel', '视频商品', { name: '视频', values: [{ type: 'isVideo', value: 1 }] });

/** The filters for the goods of one stall. */
export const stallGoodsPanels = [mergeSimilarityPanel, videoPanel];

export const toStallGoodsChoice = (filter: FilterMap): StallGoodsChoice => ({
  isMerge: isPanelSelect(filter, mergeSimilarityPanel),
  isVideo: isPanelSelect(filter, videoPanel),
});
