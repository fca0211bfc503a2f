import type { SupplyChainTier } from '../../framework/api/records/goods';
import { findTier } from '../item/batchSize';
import { toFen } from '../money/fen';

/** What the price of a line hangs on. */
export interface PricedLine {
  color: string;
  size: string;
  count: number;
  /** Fen. */
  skuPrice: number;
  skus?: readonly { color: string; size: string; supplyChain?: SupplyChainTier[] | null }[] | null;
}

/** The price tiers of a line's colour and size. */
export const tiersOf = ({ skus, color, size }: Omit<PricedLine, 'count' | 'skuPrice'>): SupplyChainTier[] =>
  skus?.find((sku) => sku.color === color && sku.size === size)?.supplyChain ?? [];

/** What one piece costs in fen when so many are bought. */
export const unitPrice = (line: PricedLine, count = line.count): number => {
  const tier = findTier(tiersOf(line), count);
  return tier ? toFen(tier.supplyChainPrice) : line.skuPrice;
};
