import { expect, it } from 'vitest';
import { addFault } from '@/sandbox/world/faults';
import { findGoods, type Goods } from '@/sandbox/world/goods/goods';
import { findStall } from '@/sandbox/world/stalls/stalls';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { goodsFilters, type GoodsFilterParams } from '@/filters/slideout/goodsFilters';
import { freeShippingChannel, homewareChannel, kidswearChannel, qualityChannel, type Channel } from './channels';
import { fetchAdListHomewear } from './homeware/fetchAdListHomewear';
import { homewareMarkets } from './homeware/HomewareGoods';
import { inPairs } from './homeware/HomewareShopPairSwiper';

const sandbox = startSandbox();

const open = ({ Goods: List }: Channel, site_id: number, params: GoodsFilterParams = {}, keyword = '') =>
  new List({ keyword, site_id, filters: goodsFilters(params) });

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

  const byPrice = open(channel, site, { sort: 'price_asc' });
  await byPrice.refresh();
  const prices = byPrice.view.rows.map(({ item_price_pifa }) => Number(item_price_pifa));
  expect(prices).toEqual(prices.toSorted((one, other) => one - other));
});

it('looks for homeware in the markets of its site', async () => {
  expect(await homewareMarkets(48)).toEqual(['4801', '4802']);
});

it('puts flagship stalls forward for homeware', async () => {
  const stalls = await fetchAdListHomewear(48);
  expect(stalls.length).toBeGreaterThan(0);
  expect(stalls.every(({ shopId }) => findStall(sandbox.world, shopId)?.isFlagship)).toBe(true);
});

it.each<[string, GoodsFilterParams, (goods: Goods) => boolean]>([
  ['连衣裙', {}, ({ searchText }) => /裙/.test(searchText)],
  ['', { color: ['黑色'] }, ({ colours }) => colours.includes('黑色')],
])('leads with no advert that does not match: %j %j', async (keyword, params, isMeant) => {
  const goods = open(freeShippingChannel, 42, params, keyword);
  await goods.refresh();
  const found = worldOf(goods.view.rows);
  expect([found.length > 0, found.every(isMeant)]).toEqual([true, true]);
});

it('keeps to the stalls that the platform works with when another service is chosen', async () => {
  const goods = open(qualityChannel, 42, { service: ['1'] });
  await goods.refresh();
  const [first] = worldOf(goods.view.rows);
  Object.assign(first?.stall ?? {}, { services: [1] });
  await goods.refresh();
  expect(goods.view.rows.length).toBeGreaterThan(0);
  expect(worldOf(goods.view.rows).map(({ stall }) => stall)).not.toContain(first?.stall);
});

it.each([
  [qualityChannel, 42],
  [freeShippingChannel, 42],
  [kidswearChannel, 42],
  [homewareChannel, 48],
])('finds the dear goods of a channel for whoever wants no others', async (channel, site) => {
  const goods = open(channel, site);
  await goods.refresh();
  const [dear] = worldOf(goods.view.rows).slice(-1);
  Object.assign(dear ?? {}, { pricePifa: 700 });
  await goods.choose({ ...goods.choice, filters: goodsFilters({ price_egt: 690 }) });
  expect(goods.view.rows.map(({ gid }) => gid)).toContain(dear?.gid);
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
