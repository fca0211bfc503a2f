import type { SupplyChainTier } from '../../../../framework/api/records/goods';
import { findTier, getBatchSizeDesc } from '../../../../utils/item/batchSize';
import type { ChosenSku } from './chosenSkus';

export interface TierColumn {
  /** Yuan, the lowest of all sizes. */
  price: number;
  /** For how many pieces. */
  label: string;
}

/** The price tiers of a colour. First comes the one that the size in hand has reached. */
export const getBatchSizeData = (lines: readonly ChosenSku[], selectSize?: string): TierColumn[] => {
  const tiers = new Map<string, SupplyChainTier>();
  for (const tier of lines.flatMap(({ supplyChain }) => supplyChain)) {
    const range = `${tier.batchSizeFrom} ${tier.batchSizeTo}`;
    const known = tiers.get(range);
    if (!known || tier.supplyChainPrice < known.supplyChainPrice) tiers.set(range, tier);
  }
  const all = [...tiers.values()];
  const columns = all.map((tier, place) => ({
    price: tier.supplyChainPrice,
    label: getBatchSizeDesc(tier, place, all.length),
  }));
  const count = lines.find(({ size }) => size === selectSize)?.count ?? 0;
  const reached = all.findIndex((tier) => tier === findTier(all, count));
  return reached > 0 ? [...columns.splice(reached, 1), ...columns] : columns;
};
