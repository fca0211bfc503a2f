import type { SkuLine } from '../../src/framework/api/records/goods';
import type { Fen, Yuan } from '../../src/framework/api/records/money';

export const toFen = (yuan: Yuan): Fen => Math.round(yuan * 100);

/**
 * What one piece costs when so many are bought together, in fen: the price of the tier that holds the count, else the
 * wholesale price. The cart, fees, orders and pieces all ask here; a price that a request brings along counts for
 * nothing.
 */
export const unitPrice = (
  { pifaPrice, supplyChain }: Pick<SkuLine, 'pifaPrice' | 'supplyChain'>,
  count: number,
): Fen => {
  const tier = supplyChain.find(({ batchSizeFrom, batchSizeTo }) => count >= batchSizeFrom && count <= batchSizeTo);
  return toFen(tier?.supplyChainPrice ?? pifaPrice);
};
