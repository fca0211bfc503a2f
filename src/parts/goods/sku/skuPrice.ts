import type { ItemSkuLine } from '../../../framework/api/records/goods';
import { findTier } from '../../../utils/item/batchSize';
import { toFen } from '../../../utils/money/fen';

/** What one piece costs, in fen, when so many are bought. */
export const skuPrice = ({ price2, supplyChain }: Pick<ItemSkuLine, 'price2' | 'supplyChain'>, count: number): number =>
  toFen(findTier(supplyChain, count)?.supplyChainPrice ?? price2);
