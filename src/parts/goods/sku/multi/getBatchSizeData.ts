import { findTier, getBatchSizeDesc } from '@/utils/item/batchSize';
import { getSummaryBatchSizeData } from '@/utils/item/getSummaryBatchSizeData';
import type { ChosenSku } from './chosenSkus';

export interface TierColumn {
  /** Yuan, the lowest of all sizes. */
  price: number;
  /** The range of pieces. */
  label: string;
}

/** The price tiers of a colour. The tier that the selected size has reached comes first. */
export const getBatchSizeData = (lines: readonly ChosenSku[], selectSize?: string): TierColumn[] => {
  const tiers = getSummaryBatchSizeData(lines);
  const columns = tiers.map((tier, index) => ({
    price: tier.priceRange[0],
    label: getBatchSizeDesc(tier, index, tiers.length),
  }));
  const count = lines.find(({ size }) => size === selectSize)?.count ?? 0;
  const reached = tiers.findIndex((tier) => tier === findTier(tiers, count));
  return reached > 0 ? [...columns.splice(reached, 1), ...columns] : columns;
};
