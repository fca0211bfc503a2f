import { expect, it } from 'vitest';
import type { SupplyChainTier } from '@/framework/api/records/goods';
import { getSummaryBatchSizeData } from './getSummaryBatchSizeData';

it('sums the tiers up over all colours and sizes, in the order they come', () => {
  const tier = (batchSizeFrom: number, batchSizeTo: number, supplyChainPrice: number): SupplyChainTier => ({
    batchSizeFrom,
    batchSizeTo,
    supplyChainPrice,
  });
  const skus = [
    { supplyChain: [tier(2, 9, 12), tier(10, 99, 9.5)] },
    {},
    { supplyChain: [tier(2, 9, 10), tier(10, 99, 9.5)] },
  ];
  expect(getSummaryBatchSizeData(skus)).toEqual([
    { batchSizeFrom: 2, batchSizeTo: 9, priceRange: [10, 12] },
    { batchSizeFrom: 10, batchSizeTo: 99, priceRange: [9.5, 9.5] },
  ]);
  expect(getSummaryBatchSizeData(undefined)).toEqual([]);
});
