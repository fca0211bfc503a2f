import { expect, it } from 'vitest';
import { startSandbox } from '../../../../tests/sandbox/startSandbox';
import { refuse } from '../../../../tests/sandbox/TestSandbox';
import { newestPanel, supplyChainPanels, toSupplyChainChoice } from '../../../filters/shop/supplyChainPanels';
import { getDefaultFilterInfos, select } from '../../../filters/state/filterMap';
import { apiMap } from '../../../framework/api/apiMap';
import type { GoodsRow } from '../../../framework/api/records/goods';
import { fetchAdvertShops, toAdvertShops } from './advertShops';
import { fabricText } from './FabricLine';
import { SupplyChainGoods } from './SupplyChainGoods';

const sandbox = startSandbox();
const CS = 48;

it('asks for the newest first, and for each fabric and weight as a list', async () => {
  const weights = supplyChainPanels.at(-1);
  if (!weights || typeof weights.items === 'function') throw new Error('There are no weights');
  const filters = select(getDefaultFilterInfos([newestPanel]), weights, weights.items.slice(0, 1));
  expect(toSupplyChainChoice(filters)).toEqual({ order: 'new_desc', gramWeights: [180] });
  const goods = new SupplyChainGoods(CS, () => undefined, { order: 'price_asc' });
  await goods.refresh();
  const all = goods.view.rows.length;
  await goods.choose({ gramWeights: [420], keyword: '连衣裙' });
  expect([all > 20, goods.view.rows.length < all]).toEqual([true, true]);
});

it('presents each advertised stall with at most four of its goods, the recommended first', async () => {
  const row = (gid: number, sid: number) => ({ gid, sid, shop_name: `档口${sid}` }) as GoodsRow;
  const newest = [1, 2, 3, 4, 5].map((gid) => row(gid, 7));
  const shops = toAdvertShops([7, 8, 9], [row(5, 7), row(20, 9)], newest);
  expect(shops.map(({ shopName, goods }) => [shopName, ...goods.map(({ gid }) => gid)])).toEqual([
    ['档口7', 5, 1, 2, 3],
    ['档口9', 20],
  ]);
  expect((await fetchAdvertShops(CS)).length).toBeGreaterThan(1);
  sandbox.answer(apiMap.item.getRecommendItems, refuse('稍后再试'));
  expect(await fetchAdvertShops(CS)).toEqual([]);
});

it.each([
  [
    [
      { name: '棉', percentage: 95 },
      { name: '氨纶', percentage: 5 },
    ],
    220,
    '95%棉 5%氨纶 | 220克',
  ],
  [[{ name: '棉', percentage: 0 }], 0, ''],
])('tells what a goods is made of', (materials, weight, text) => {
  expect(fabricText({ materials, weight } as Parameters<typeof fabricText>[0])).toBe(text);
});
