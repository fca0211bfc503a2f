import { expect, it } from 'vitest';
import {
  goodsFilters,
  GoodsKeys,
  goodsParams,
  isFiltering,
  leavesGoodsOut,
  toggleGoodsFilter,
  type GoodsFilterParams,
} from '@/filters/slideout/goodsFilters';
import {
  withoutFilters,
  withKeyword,
  initialChoice,
  withRecommendedCategory,
  toSearchParams,
  type GoodsChoice,
} from './goodsChoice';

const coats: GoodsChoice = { keyword: '大衣', site_id: 42, filters: {} };

it.each<[GoodsFilterParams, filtering: boolean, narrowed: boolean]>([
  [{}, false, false],
  [{ sort: 'price_asc' }, false, false],
  [{ sort: 'video' }, false, true],
  [{ like: ['follow'] }, true, true],
  [{ cateIds: ['7'] }, true, true],
  [{ price_elt: 50 }, true, true],
])('%j filters: %s, leaves goods out: %s', (params, filtering, narrowed) => {
  const filters = goodsFilters(params);
  expect([isFiltering(filters), leavesGoodsOut(filters)]).toEqual([filtering, narrowed]);
});

it.each([
  ['现货', 42, 'spot'],
  ['现货 ', 42, undefined],
  ['现货', 43, undefined],
])('"%s" on site %i begins with the order %s', (keyword, site_id, sort) => {
  expect(goodsParams(withoutFilters({ keyword, site_id }).filters).sort).toBe(sort);
});

it('forgets the order that words have chosen with these words, and knows it only where it can be seen', () => {
  const sortOf = ({ filters }: GoodsChoice) => goodsParams(filters).sort;
  const inStock = withKeyword(coats, '现货');
  const cheapest = { ...inStock, filters: goodsFilters({ sort: 'price_asc' }) };
  const sorts = [inStock, withKeyword(inStock, '睡衣'), withKeyword(cheapest, '睡衣')].map(sortOf);
  expect(sorts).toEqual(['spot', undefined, 'price_asc']);
  expect(sortOf(withKeyword(coats, '现货', ['default', 'new']))).toBeUndefined();
});

it('has either a category of the filter or a recommended one', () => {
  const recommended = withRecommendedCategory({ ...coats, filters: goodsFilters({ cate_id: 5, sub_cate_id: 6 }) }, 7);
  expect(toSearchParams(recommended)).toMatchObject({ cateIds: ['7'], new_cate_id: undefined });
  const category = { key: GoodsKeys.category, items: [] };
  const women = { name: '女装', values: [{ type: 'cate_id', value: 6 }] };
  const filters = toggleGoodsFilter(recommended.filters, category, women, true);
  expect(toSearchParams({ ...coats, filters })).toMatchObject({ new_cate_id: 6 });
  expect(toSearchParams({ ...coats, filters }).cateIds).toBeUndefined();
});

it('asks for each feature by the name that the goods index has for it', () => {
  const filters = goodsFilters({ feature: ['video', 'recommend'] });
  expect(toSearchParams({ ...coats, filters }).feature).toEqual(['video', 'recomme']);
});

it('opens from a category entry', () => {
  const params = { cate_pid: 0, selectRecommendCateId: 7, keyword: '' };
  expect(toSearchParams(initialChoice(42, params))).toEqual({
    type: 'product-list',
    site_id: 42,
    keyword: '',
    cateIds: ['7'],
  });
});
