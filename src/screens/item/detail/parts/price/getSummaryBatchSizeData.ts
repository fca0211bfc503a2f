import type { SupplyChainTier } from '../../../../../framework/api/records/goods';
import { toFen, toYuan } from '../../../../../utils/money/fen';

/** What a number of pieces costs, over all colours and sizes. */
export interface PriceTier {
  batchSizeFrom: number;
  batchSizeTo: number;
  /** Lowest and highest, in yuan. */
  priceRange: [number, number];
}

/** The price tiers of a goods. Colours and sizes that share a range of counts are one tier. */
export const getSummaryBatchSizeData = (
  skus: readonly { supplyChain?: readonly SupplyChainTier[] | null }[] | null | undefined,
): PriceTier[] => {
  const groups = new Map<string, PriceTier>();
  for (const { batchSizeFrom, batchSizeTo, supplyChainPrice } of (skus ?? []).flatMap((sku) => sku.supplyChain ?? [])) {
    const key = `${batchSizeFrom}-${batchSizeTo}`;
    const fen = toFen(supplyChainPrice);
    const [low, high] = groups.get(key)?.priceRange.map(toFen) ?? [fen, fen];
    const priceRange: PriceTier['priceRange'] = [toYuan(Math.min(low!, fen)), toYuan(Math.max(high!, fen))];
    groups.set(key, { batchSizeFrom, batchSizeTo, priceRange });
  }
  return [...groups.values()];
};
