import { toFen, toYuan } from './fen';

/** Yuan. */
export interface PriceRange {
  lowest: number;
  highest: number;
}

/** Nothing when there are no prices. */
export const priceRange = (prices: readonly (number | string)[]): PriceRange | undefined => {
  const fen = prices.map(toFen);
  return fen.length > 0 ? { lowest: toYuan(Math.min(...fen)), highest: toYuan(Math.max(...fen)) } : undefined;
};
