import { expect, it } from 'vitest';
import type { ItemSkuLine, SupplyChainTier } from '../../../../../framework/api/records/goods';
import { getPrice } from './getPrice';
import { getSummaryBatchSizeData } from './getSummaryBatchSizeData';

const skuOf = (...prices: unknown[]) => ({
  total_num: 1,
  sku_attribute: { colors: '', sizes: '' },
  items: prices.map((price2) => ({ price2 }) as ItemSkuLine),
});

it.each([
  ['15.00~20.00', { sku: skuOf(18, 15, 20) }],
  ['15.00', { sku: skuOf(15, 15), item_price_pifa: 99 }],
  ['9.90~10.00', { sku: skuOf('10', '9.9', undefined) }],
  ['16.50', { sku: skuOf(), item_price_pifa: 16.5, itemPrice: 3 }],
  ['3.00', { itemPrice: '3' }],
  ['0.00', {}],
])('shows %s', (text, sources) => {
  expect(getPrice(sources)).toBe(text);
});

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
