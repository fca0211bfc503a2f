import type { SkuLine } from '@/framework/api/records/goods';
import type { Fen, Yuan } from '@/framework/api/records/money';

export const toFen = (yuan: Yuan): Fen => Math.round(yuan * 100);

/**
 * The price of one piece in fen when `count` are bought together: that of the matching tier, otherwise the wholesale
 * price. The cart, fees, orders and pieces all use this; a price sent in a request is ignored.
 */
export const unitPrice = (
  { pifaPrice, supplyChain }: Pick<SkuLine, 'pifaPrice' | 'supplyChain'>,
  count: number,
): Fen => {
  const tier = supplyChain.find(({ batchSizeFrom, batchSizeTo }) => count >= batchSizeFrom && count <= batchSizeTo);
  return toFen(tier?.supplyChainPrice ?? pifaPrice);
};
