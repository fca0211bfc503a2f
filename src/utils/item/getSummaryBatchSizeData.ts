import type { SupplyChainTier } from '@/framework/api/records/goods';
import { toFen, toYuan } from '../money/fen';

/** The price of a number of pieces, over several colours and sizes. */
export interface PriceTier {
  batchSizeFrom: number;
  batchSizeTo: number;
  /** Lowest and highest, in yuan. */
  priceRange: [number, number];
}

/** The price tiers of a goods. Colours and sizes with the same range of pieces are combined into one tier. */
export const getSummaryBatchSizeData = (
  skus: readonly { supplyChain?: readonly SupplyChainTier[] | null }[] | null | undefined,
): PriceTier[] => {
  const tiers = new Map<string, PriceTier>();
  for (const { batchSizeFrom, batchSizeTo, supplyChainPrice } of (skus ?? []).flatMap((sku) => sku.supplyChain ?? [])) {
    const key = `${batchSizeFrom}-${batchSizeTo}`;
    const price = toYuan(toFen(supplyChainPrice));
    const [lowest, highest] = tiers.get(key)?.priceRange ?? [price, price];
    tiers.set(key, { batchSizeFrom, batchSizeTo, priceRange: [Math.min(lowest, price), Math.max(highest, price)] });
  }
  return [...tiers.values()];
};
