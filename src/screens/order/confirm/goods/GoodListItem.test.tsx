import { render, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { GoodListItem } from './GoodListItem';
import { OperateGoodsRow } from './OperateGoodsRow';

const tiers = [
  { batchSizeFrom: 1, batchSizeTo: 9, supplyChainPrice: 19.9 },
  { batchSizeFrom: 10, batchSizeTo: 49, supplyChainPrice: 18.35 },
];
const sku = { color: '红', size: 'M' };
const line = { ...sku, title: '连衣裙', tags: '', count: 10, skuPrice: 1990, skus: [{ ...sku, supplyChain: tiers }] };

it.each([
  ['the list of goods', () => <GoodListItem item={line as never} returnRates={new Map()} />],
  ['the sheet of a service', () => <OperateGoodsRow line={line as never} isTagged />],
])('%s has the price that is paid for this number, and no tick that does nothing', (_where, row) => {
  render(row());
  expect([screen.getByText(/^¥/).textContent, screen.queryByRole('checkbox')]).toEqual(['¥18.35', null]);
});
