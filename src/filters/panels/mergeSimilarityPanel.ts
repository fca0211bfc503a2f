import { switchPanel } from './switchPanel';

export const MergeSimilarityFilterType = { mergeSimilar: 'ml' } as const;

/** Shows similar goods of one stall once. */
export const mergeSimilarityPanel = switchPanel('mergeSimilarityPanel', '合并同档相似款', {
  name: '合并同款',
  values: [{ type: MergeSimilarityFilterType.mergeSimilar, value: 1 }],
});
