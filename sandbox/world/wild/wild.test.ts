import { describe, expect, it } from 'vitest';
import { ApiClient } from '@/framework/api/ApiClient';
import { startSandbox } from '../../../tests/sandbox/startSandbox';
import { Sandbox } from '../../Sandbox';
import { beginScenario } from '../../scenarios';
import { goodsOfSite } from '../goods/goods';
import { searchGoods } from '../goods/searchGoods';
import { skuLines } from '../goods/skuLines';
import { sites } from '../sites';
import { allStalls } from '../stalls/stalls';
import type { World } from '../World';

const sandbox = startSandbox();

describe('the wildest goods', () => {
  const { world: wild } = new Sandbox({ scenario: 'wild' });
  const find = (world: World, siteId: number) => searchGoods(world, { siteId, keyword: '直播间爆款' });

  it.each(sites.map(({ zd_name, zdid }) => [zd_name, zdid] as const))('can be found on %s by a word', (_name, zdid) => {
    const found = find(wild, zdid);
    const [goods] = found;
    if (!goods) throw new Error('There are none');
    const lines = skuLines(wild, goods);
    expect(goods.title).toHaveLength(60);
    expect(new Set(found.map(({ pricePifa }) => Math.floor(pricePifa).toString().length))).toEqual(new Set([4, 5]));
    expect(Math.max(...lines.map(({ color }) => color.length))).toBeGreaterThan(13);
    expect(lines.every(({ size }) => /（.+）$/.test(size))).toBe(true);
  });

  it('are nowhere else', () => {
    expect(find(sandbox.world, 0)).toEqual([]);
    expect(Math.max(...goodsOfSite(sandbox.world).map(({ pricePifa }) => pricePifa))).toBeLessThan(500);
  });

  it('are half of all in their scenario, which is a beginning', () => {
    const { world } = new Sandbox({ scenario: 'wild' });
    const goods = goodsOfSite(world, 42);
    const longest = goods.filter(({ title }) => title.length === 60);
    expect(longest.length / goods.length).toBeCloseTo(0.5, 1);
    expect(new Set(allStalls(world).flatMap(({ isWild, vipLevel }) => (isWild ? vipLevel : [])))).toHaveLength(5);
    expect(() => beginScenario(world, 'wild')).toThrow('control/reset');
  });
});

it('lacks half of the channels on its youngest site', async () => {
  const [topics, words, spot] = await Promise.all([
    ApiClient.promote.getSpecialTopic({ zdid: 597, ver: 2, page: 1, size: 10 }),
    ApiClient.search.getHotSearchKeys({ site_id: 597 }),
    ApiClient.search.getGoodsSearchResult({ site_id: 597, sort: 'spot', page: 1, page_size: 10 }),
  ]);
  expect([topics.data.items, words.data, spot.data.items]).toEqual([[], { goods: [], shop: [] }, []]);
});
