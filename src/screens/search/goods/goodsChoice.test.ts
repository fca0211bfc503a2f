import { expect, it } from 'vitest';
import { goodsFilters, goodsParams, type GoodsFilterParams } from '../../../filters/slideout/goodsFilters';
import {
  withoutFilters,
  withFilters,
  isFiltering,
  leavesGoodsOut,
  initialChoice,
  withRecommendedCategory,
  toSearchParams,
  type GoodsChoice,
} from './goodsChoice';

const coats: GoodsChoice = { keyword: '大衣', site_id: 42, filters: {} };

it.each<[GoodsFilterParams & Pick<GoodsChoice, 'cateIds'>, filtering: boolean, narrowed: boolean]>([
  [{}, false, false],
  [{ sort: 'price_asc' }, false, false],
  [{ sort: 'video' }, false, true],
  [{ like: ['follow'] }, true, true],
  [{ cateIds: ['7'] }, true, true],
  [{ cateIds: [] }, false, false],
  [{ price_elt: 50 }, true, true],
])('%j filters: %s, leaves goods out: %s', ({ cateIds, ...more }, filtering, narrowed) => {
  const choice = { ...coats, cateIds, filters: goodsFilters(more) };
  expect([isFiltering(choice), leavesGoodsOut(choice)]).toEqual([filtering, narrowed]);
});

it.each([
  ['现货', 42, 'spot'],
  ['现货 ', 42, undefined],
  ['现货', 43, undefined],
])('"%s" on site %i begins with the order %s', (keyword, site_id, sort) => {
  expect(goodsParams(withoutFilters({ keyword, site_id }).filters).sort).toBe(sort);
});

it('has either a category of the filter or a recommended one', () => {
  const recommended = withRecommendedCategory({ ...coats, filters: goodsFilters({ cate_id: 5, sub_cate_id: 6 }) }, [
    '7',
  ]);
  expect(toSearchParams(recommended)).toMatchObject({ cateIds: ['7'], new_cate_id: undefined });
  const black = withFilters(recommended, goodsFilters({ color: ['黑色'] }));
  expect(toSearchParams(black)).toMatchObject({ cateIds: ['7'], color: ['黑色'], keyword: '大衣' });
  const filtered = withFilters(recommended, goodsFilters({ cate_id: 5, sub_cate_id: 6 }));
  expect(toSearchParams(filtered)).toMatchObject({ cateIds: undefined, new_cate_id: 6 });
});

it('asks for each feature by the name that the goods index has for it', () => {
  const filters = goodsFilters({ feature: ['video', 'recommend'] });
  expect(toSearchParams({ ...coats, filters }).feature).toEqual(['video', 'recomme']);
});

it('orders the goods of followed stalls as usual', () => {
  const orderWith = (...like: string[]) =>
    toSearchParams(withFilters(coats, goodsFilters({ like, sort: 'price_asc' }))).sort;
  expect([orderWith('buy', 'follow'), orderWith('buy')]).toEqual(['default', 'price_asc']);
});

it('opens from a category entry', () => {
  const params = { cate_pid: 0, selectRecommendCateId: 7, keyword: '' };
  expect(initialChoice(42, params)).toEqual({ site_id: 42, keyword: '', cateIds: ['7'], filters: {} });
});
