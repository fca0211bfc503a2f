import type { ItemSkuLine } from '@/framework/api/records/goods';
import { findTier } from '@/utils/item/batchSize';
import { toFen } from '@/utils/money/fen';

/** The price of one piece in fen when `count` pieces are bought. */
export const skuPrice = ({ price2, supplyChain }: Pick<ItemSkuLine, 'price2' | 'supplyChain'>, count: number): number =>
  toFen(findTier(supplyChain, count)?.supplyChainPrice ?? price2);
