import type { Yuan } from '@/framework/api/records/money';
import { toFen, toYuan } from './fen';

export interface PriceRange {
  lowest: Yuan;
  highest: Yuan;
}

/** Undefined when there are no prices. */
export const priceRange = (prices: readonly (Yuan | string)[]): PriceRange | undefined => {
  const fen = prices.map(toFen);
  return fen.length > 0 ? { lowest: toYuan(Math.min(...fen)), highest: toYuan(Math.max(...fen)) } : undefined;
};
