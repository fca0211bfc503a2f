import type { ConfirmGoods } from '@/framework/api/records/cart';
import type { SupplyChainTier } from '@/framework/api/records/goods';
import type { Fen } from '@/framework/api/records/money';
import { findTier } from '../item/batchSize';
import { toFen } from '../money/fen';

type Line = Pick<ConfirmGoods, 'skus' | 'color' | 'size' | 'count' | 'skuPrice'>;

/** The price tiers of a line's colour and size. */
export const tiersOf = ({ skus, color, size }: Pick<Line, 'skus' | 'color' | 'size'>): SupplyChainTier[] =>
  skus?.find((sku) => sku.color === color && sku.size === size)?.supplyChain ?? [];

/**
 * The price of one piece when the whole line is bought. A line without a price counts as 0, so that the others can
 * still be summed up.
 */
export const unitPrice = (line: Line): Fen => {
  const tier = findTier(tiersOf(line), line.count);
  return tier ? toFen(tier.supplyChainPrice) : line.skuPrice || 0;
};
