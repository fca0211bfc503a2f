import { expect, it } from 'vitest';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { apiMap } from '@/framework/api/apiMap';
import type { ShopGoodsListQuery } from '@/framework/api/records/goodsSearch';
import { machiningParams } from './ShopGoodsListMapper';
import { StallGoods, type StallGoodsChoice, type StallGoodsScope } from './StallGoods';

const sandbox = startSandbox();
const [HUGE, EMPTY, OTHER_SITE] = [42129, 42133, 48001];

const open = async (scope: StallGoodsScope, choice?: StallGoodsChoice) => {
  const goods = new StallGoods(scope, choice);
  await goods.refresh();
  return goods;
};

it.each([
  [{}, { sortType: 'default' }],
  [
    { id: '7', sort: 'price_asc', video: 0, keyword: '' },
    { sid: 7, sortType: 'pifaPriceAsc', isVideo: 0 },
  ],
  [
    { sort: 'all', cate_id: 0, scid: '5,,6' },
    { sortType: 'default', cateID: 0, shopCidStrArr: ['5', '6'] },
  ],
  [
    { scid: ',', slouching_keyword: '大衣' },
    { sortType: 'default', mainCateNameKeyWord: '大衣' },
  ],
] as const)('asks for %j with %j', (input, query) => {
  expect(machiningParams(input)).toEqual(query);
});

it('pages through a stall with thousands of goods, each once', async () => {
  const goods = await open({ id: HUGE });
  expect(goods.view.total).toBeGreaterThan(2500);
  for (let page = 0; page < 20; page += 1) await goods.loadMore();
  const { rows } = goods.view;
  expect([rows.length, new Set(rows.map(({ gid }) => gid)).size]).toEqual([420, 420]);
});

it('knows when a stall has nothing', async () => {
  expect((await open({ id: EMPTY })).view).toMatchObject({ rows: [], isAllLoaded: true, failure: undefined });
});

it('takes over the site of the stall, by which prices and badges go', async () => {
  const { rows } = (await open({ id: OTHER_SITE, zdid: 42 })).view;
  expect(new Set(rows.map(({ zdid }) => zdid))).toEqual(new Set([48]));
});

it('narrows and orders as chosen, and never mixes two choices', async () => {
  const asked: Partial<ShopGoodsListQuery>[] = [];
  const goods = await open({ id: HUGE });
  void goods.loadMore();
  await goods.choose({ sort: 'price_asc', isVideo: true, isMerge: true });
  await goods.loadMore();
  const prices = goods.view.rows.map(({ item_price_pifa }) => Number(item_price_pifa));
  expect(prices).toEqual(prices.toSorted((one, other) => one - other));
  expect(prices).toHaveLength(40);
  sandbox.answer(apiMap.market.getShopGoodsList, (query) => {
    asked.push(query as ShopGoodsListQuery);
    return { shop: { zdid: 42 }, goods: { items: [], page: 1, pageSize: 20, pageCount: 0, total: 0 } };
  });
  await goods.refresh();
  expect(asked).toMatchObject([{ sortType: 'pifaPriceAsc', isVideo: 1, isMerge: true, page: 1, pageSize: 20 }]);
});
