import { expect, it } from 'vitest';
import {
  cleared,
  filteredBy,
  isFiltering,
  isNarrowed,
  openingChoice,
  recommending,
  toSearchParams,
  type GoodsChoice,
} from './goodsChoice';

const coats: GoodsChoice = { keyword: '大衣', site_id: 42 };

it.each<[Partial<GoodsChoice>, filtering: boolean, narrowed: boolean]>([
  [{}, false, false],
  [{ sort: 'price_asc' }, false, false],
  [{ sort: 'video' }, false, true],
  [{ like: 'follow' }, true, true],
  [{ cateIds: ['7'] }, true, true],
  [{ cateIds: [] }, false, false],
  [{ price_elt: 50 }, true, true],
])('%j filters: %s, leaves goods out: %s', (more, filtering, narrowed) => {
  const choice = { ...coats, ...more };
  expect([isFiltering(choice), isNarrowed(choice)]).toEqual([filtering, narrowed]);
});

it.each([
  ['现货', 42, 'spot'],
  ['现货 ', 42, undefined],
  ['现货', 43, undefined],
])('"%s" on site %i begins with the order %s', (keyword, site_id, sort) => {
  expect(cleared({ keyword, site_id }).sort).toBe(sort);
});

it('has either a category of the filter or a recommended one', () => {
  const recommended = recommending({ ...coats, cate_id: 5, sub_cate_id: 6 }, ['7']);
  expect(toSearchParams(recommended)).toMatchObject({ cateIds: ['7'], new_cate_id: undefined });
  expect(filteredBy(recommended, { color: '黑色' })).toMatchObject({ cateIds: ['7'], color: '黑色', keyword: '大衣' });
  const filtered = filteredBy(recommended, { cate_id: 5, sub_cate_id: 6 });
  expect(toSearchParams(filtered)).toMatchObject({ cateIds: undefined, new_cate_id: 6 });
});

it('orders the goods of followed stalls as usual', () => {
  expect(filteredBy(coats, { like: 'buy,follow', sort: 'price_asc' }).sort).toBe('default');
  expect(filteredBy(coats, { like: 'buy', sort: 'price_asc' }).sort).toBe('price_asc');
});

it('opens from a category entry', () => {
  const params = { cate_pid: 0, selectRecommendCateId: 7, keyword: '' };
  expect(openingChoice(42, params)).toMatchObject({ site_id: 42, keyword: '', cateIds: ['7'], cate_id: undefined });
});
