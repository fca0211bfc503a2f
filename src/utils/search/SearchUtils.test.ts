import { describe, expect, it } from 'vitest';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import type { RuleAdvertGoods } from '@/framework/api/records/advert';
import type { GoodsRow } from '@/framework/api/records/goods';
import type { GoodsSearchParams } from '@/framework/api/records/goodsSearch';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import * as SearchUtils from './SearchUtils';

const sandbox = startSandbox();
const always = { notItemStatus: [-1, -16, -99, -98], notShopIsItemShow: 0, isShow: 1, sort: 'default' };

it.each<[string, GoodsSearchParams, object]>([
  ['nothing', {}, {}],
  ['a site and a page', { site_id: 42, page: 2, page_size: 10 }, { siteId: 42, page: 2, pageSize: 10 }],
  [
    'joined texts and lists',
    { size: 'S,M', color: ['红,白'], market_ids: ',' },
    { sizes: ['S', 'M'], colors: ['红,白'] },
  ],
  ['services by number', { service: '1,新' }, { shopServiceNums: [1, '新'] }],
  ['one price bound', { price_egt: 0, price_elt: '50' }, { piFaPriceLt: 50 }],
  ['videos', { sort: 'video' }, { feature: ['video'] }],
  ['videos with another feature', { sort: 'video', feature: 'recommend' }, { feature: ['video', 'recomme'] }],
  ['videos that aren’t made yet', { sort: 'video', feature: ['preSelling'] }, { feature: ['video'], preSelling: true }],
  ['spot goods', { sort: 'spot' }, { sort: 'new_desc', isAvailable: 1 }],
  ['pre-sale goods', { feature: 'preSelling' }, { feature: [], preSelling: true }],
  [
    'features of a list as they are',
    { feature: ['recommend', 'preSelling'] },
    { feature: ['recommend'], preSelling: true },
  ],
  ['a category', { new_cate_id: 7, cateIds: [] }, { newCateIds: ['7'] }],
  ['merging', { ml: 1 }, { isMerge: true }],
  ['no merging', { ml: 0 }, {}],
  [
    'the next page of a mixed list',
    { popularitySearchAfter: 'a', randomSeed: '7' },
    { popularitySearchAfter: 'a', randomSeed: '7' },
  ],
])('asks for %s', (_name, params, query) => {
  expect(SearchUtils.machiningParams(params)).toEqual({ ...always, ...query });
});

it.each<[GoodsSearchParams | undefined, string | undefined]>([
  [{ site_id: 42, keyword: '现货' }, 'spot'],
  [{ site_id: 42, keyword: '现货 ' }, undefined],
  [{ site_id: 43, keyword: '现货' }, undefined],
  [undefined, undefined],
])('takes %o for the sort %s', (params, sort) => {
  expect(SearchUtils.updateSpotFilterParams(params).sort).toBe(sort);
});

it('keeps every goods of the result once', () => {
  const row = (gid_unique: string, item_no = '') => ({ gid_unique, item_no }) as GoodsRow;
  SearchUtils.updateGoodsData('update', [row('a', 'first'), row('a', 'second'), row('b')]);
  SearchUtils.updateGoodsData('push', [row('b', 'again'), row('c')]);
  expect(Store.get(STATEKEYS.SEARCH_RESULT_GOODS)).toEqual([row('a', 'first'), row('b'), row('c')]);
});

it('gives advert goods the names of goods rows', () => {
  const advert = { goods_id: 5, shop_id: '123' as unknown, market_name: '国投' } as RuleAdvertGoods;
  const [row, ...others] = SearchUtils.machiningAdData([undefined, advert]);
  expect(row).toMatchObject({ gid: 5, sid: 123, shop_market_name: '国投', item_pic_url: '', zdid: undefined });
  expect(others).toEqual([]);
});

describe('suggestions', () => {
  const suggest = (type: 'goods' | 'shop', keyword: string) =>
    SearchUtils.getSearchSuggest({ site_id: 42, type, keyword, from: 'app' });

  it('name goods and stalls', async () => {
    const [goods] = await suggest('goods', '裙');
    expect(goods?.keyword).toContain('裙');
    const shops = await suggest('shop', '');
    expect(shops[0]).toEqual({ keyword: expect.any(String), shopID: expect.any(Number) });
  });

  it('are none without an answer', async () => {
    sandbox.reset({ scenario: 'server-error' });
    expect(await suggest('goods', '裙')).toEqual([]);
  });
});
