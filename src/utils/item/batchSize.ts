import type { SupplyChainTier } from '@/framework/api/records/goods';

export interface MinBatchSize {
  minBatchSize: number;
  /** Some pieces are chosen, but too few. */
  showMinBatchSizeTip: boolean;
}

export const getMinBatchSize = (tiers?: readonly SupplyChainTier[] | null, count = 0): MinBatchSize => {
  const minBatchSize = tiers?.[0]?.batchSizeFrom ?? 0;
  return { minBatchSize, showMinBatchSizeTip: count > 0 && count < minBatchSize };
};

/** Both ends are included. */
type BatchRange = Pick<SupplyChainTier, 'batchSizeFrom' | 'batchSizeTo'>;

/** The tier that a number of pieces falls into. */
export const findTier = <Tier extends BatchRange>(
  tiers: readonly Tier[] | null | undefined,
  count: number,
): Tier | undefined => tiers?.find(({ batchSizeFrom, batchSizeTo }) => batchSizeFrom <= count && count <= batchSizeTo);

/** The label of a price tier, from its index among `total` tiers. */
export const getBatchSizeDesc = (tier: BatchRange, index: number, total: number): string => {
  const { batchSizeFrom, batchSizeTo } = tier;
  if (index === 0) return `${batchSizeFrom}件起批`;
  return index === total - 1 ? `≥${batchSizeFrom}件` : `${batchSizeFrom}–${batchSizeTo}件`;
};
