import { expect, it } from 'vitest';
import type { ItemSkuLine } from '@/framework/api/records/goods';
import { getPrice } from './getPrice';

const skuOf = (...prices: unknown[]) => ({
  total_num: 1,
  sku_attribute: { colors: '', sizes: '' },
  items: prices.map((price2) => ({ price2 }) as ItemSkuLine),
});

it.each([
  [15, 20, { sku: skuOf(18, 15, 20) }],
  [15, 15, { sku: skuOf(15, 15), item_price_pifa: 99 }],
  [9.9, 10, { sku: skuOf('10', '9.9', undefined) }],
  [16.5, 16.5, { sku: skuOf(), item_price_pifa: 16.5 }],
  [3, 3, { item_price_pifa: '3' }],
  [0, 0, {}],
])('asks from %d to %d', (lowest, highest, sources) => {
  expect(getPrice(sources)).toEqual({ lowest, highest });
});
