import { expect, it } from 'vitest';
import { addFault } from '../../../../sandbox/world/faults';
import { findGoods, type Goods } from '../../../../sandbox/world/goods/goods';
import { startSandbox } from '../../../../tests/sandbox/startSandbox';
import { freeShippingChannel, homewareChannel, kidswearChannel, qualityChannel, type Channel } from './channels';
import { inPairs } from './homeware/HomewareShopPairSwiper';

const sandbox = startSandbox();

const open = ({ Goods: List }: Channel, site_id: number, sort?: 'price_asc') =>
  new List({ keyword: '', site_id, sort });

const worldOf = (rows: readonly { gid: number }[]): Goods[] =>
  rows.flatMap(({ gid }) => findGoods(sandbox.world, gid) ?? []);

it.each<[string, Channel, number, (goods: Goods) => boolean]>([
  ['quality', qualityChannel, 42, ({ tags, stall }) => tags.includes('5') && stall.services.includes(17)],
  ['free shipping', freeShippingChannel, 42, ({ tags }) => tags.includes('7')],
  ['kidswear', kidswearChannel, 42, ({ category }) => category.top.id === 164],
  ['homeware', homewareChannel, 48, ({ category, stall }) => category.top.cid === 1625 && stall.vipLevel > 0],
])('shows nothing but its own goods: %s', async (_name, channel, site, belongs) => {
  const goods = open(channel, site);
  await goods.refresh();
  await goods.loadMore();
  const { rows } = goods.view;
  expect(rows.length).toBeGreaterThan(0);
  expect(worldOf(rows).every(belongs)).toBe(true);
  expect(new Set(rows.map(({ gid }) => gid)).size).toBe(rows.length);

  const byPrice = open(channel, site, 'price_asc');
  await byPrice.refresh();
  const prices = byPrice.view.rows.map(({ item_price_pifa }) => Number(item_price_pifa));
  expect(prices).toEqual(prices.toSorted((one, other) => one - other));
});

it('does without what stalls put forward where that can’t be had', async () => {
  addFault(sandbox.world, { on: 'shop.search', code: 90000 });
  const goods = open(kidswearChannel, 42);
  await goods.refresh();
  expect([goods.view.failure, goods.view.rows.length > 0]).toEqual([undefined, true]);
});

it.each([
  [0, []],
  [1, [1]],
  [3, [2, 2]],
  [4, [2, 2]],
])('shows %i stalls two by two', (count, pages) => {
  const stalls = Array.from({ length: count }, (_, shopId) => ({ shopId, shopName: '', goods: [] }));
  expect(inPairs(stalls).map(({ length }) => length)).toEqual(pages);
});
