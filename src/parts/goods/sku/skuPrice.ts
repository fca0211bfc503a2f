import type { ItemSkuLine } from '../../../framework/api/records/goods';
import { findTier } from '../../../utils/item/batchSize';
import { toFen, toYuan } from '../../../utils/money/fen';

export type Priced = Pick<ItemSkuLine, 'price2' | 'supplyChain'>;

/** What one piece costs, in fen, when so many are bought. */
export const skuPrice = ({ price2, supplyChain }: Priced, count: number): number =>
  toFen(findTier(supplyChain, count)?.supplyChainPrice ?? price2);

export interface PriceRange {
  /** Yuan. */
  lowest: number;
  highest: number;
}

/** Nothing when there are no prices. */
export const priceRange = (prices: readonly (number | string)[]): PriceRange | undefined => {
  const fen = prices.map(toFen);
  return fen.length > 0 ? { lowest: toYuan(Math.min(...fen)), highest: toYuan(Math.max(...fen)) } : undefined;
};
