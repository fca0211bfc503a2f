import type { SupplyChainTier } from '../../framework/api/records/goods';

export interface MinBatchSize {
  minBatchSize: number;
  /** Some pieces are chosen, but too few. */
  showMinBatchSizeTip: boolean;
}

export const getMinBatchSize = (tiers?: readonly SupplyChainTier[] | null, count = 0): MinBatchSize => {
  const minBatchSize = tiers?.[0]?.batchSizeFrom ?? 0;
  return { minBatchSize, showMinBatchSizeTip: count > 0 && count < minBatchSize };
};

/** The tier that holds the count. */
export const findTier = (
  tiers: readonly SupplyChainTier[] | null | undefined,
  count: number,
): SupplyChainTier | undefined =>
  tiers?.find(({ batchSizeFrom, batchSizeTo }) => batchSizeFrom <= count && count <= batchSizeTo);

/** The label of a price tier, from its place among `total` tiers. */
export const getBatchSizeDesc = (tier: SupplyChainTier, index: number, total: number): string => {
  const { batchSizeFrom, batchSizeTo } = tier;
  if (index === 0) return `${batchSizeFrom}件起批`;
  return index === total - 1 ? `≥${batchSizeFrom}件` : `${batchSizeFrom}–${batchSizeTo}件`;
};
