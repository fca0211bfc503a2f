import type { StallGoodsChoice } from '@/parts/shop/goods/StallGoods';
import type { FilterMap, FilterPanel } from '../FilterPanel';
import { mergeSimilarityPanel } from '../panels/mergeSimilarityPanel';
import { switchPanel } from '../panels/switchPanel';
import { isPanelSelect, select } from '../state/filterMap';
import { itemsOf } from '../state/sectionsOf';

const videoPanel = switchPanel('videoPanel', '视频商品', { name: '视频', values: [{ type: 'isVideo', value: 1 }] });

/** The filters for the goods of one stall. */
export const stallGoodsPanels = [mergeSimilarityPanel, videoPanel];

const turn = (panel: FilterPanel, isOn = false): FilterMap => select({}, panel, isOn ? itemsOf(panel) : []);

export const toStallGoodsFilters = ({ isMerge, isVideo }: StallGoodsChoice): FilterMap => ({
  ...turn(mergeSimilarityPanel, isMerge),
  ...turn(videoPanel, isVideo),
});

export const toStallGoodsChoice = (filter: FilterMap): StallGoodsChoice => ({
  isMerge: isPanelSelect(filter, mergeSimilarityPanel),
  isVideo: isPanelSelect(filter, videoPanel),
});
