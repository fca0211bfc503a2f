import { expect, it } from 'vitest';
import type { FilterItem, FilterMap, FilterPanel } from '../FilterPanel';
import { priceFilterPanel, priceItem, withValidPriceRange } from '../panels/priceFilterPanel';
import { isSameChoice, select } from '../state/filterMap';
import { checkIsSelect, everything } from '../state/items';
import { itemsOf } from '../state/sectionsOf';
import {
  goodsFilters,
  GoodsKeys,
  goodsListQuery,
  goodsParams,
  isFiltering,
  toggleGoodsFilter,
  type GoodsFilterParams,
} from './goodsFilters';
import { getListingTimePanel } from './listingTimePanel';
import { chinaTime } from '@/framework/date/ChinaTime';

const item = (type: string, value: number | string): FilterItem => ({ name: '', values: [{ type, value }] });
const several = { maxSelected: -1, items: [] };
const colours: FilterPanel = { ...several, key: 'color_FilterPanel' };
const features: FilterPanel = { ...several, key: 'fature_FilterPanel' };
const category: FilterPanel = { key: GoodsKeys.category, items: [] };

const narrowed: GoodsFilterParams = { cate_id: 131, sub_cate_id: 5, market_ids: ['1', '2'], color: ['黑'] };
const inMarkets = { market_ids: ['1', '2'], color: ['黑'] };

it.each<[string, GoodsFilterParams, FilterPanel, FilterItem, boolean, GoodsFilterParams]>([
  ['one more of several', { color: ['黑'] }, colours, item('color', '白'), true, { color: ['黑', '白'] }],
  ['the last of several', { color: ['黑'] }, colours, item('color', '黑'), false, {}],
  ['another category', narrowed, category, item('cate_id', 7), true, { ...inMarkets, cate_id: 7 }],
  ['every category', narrowed, category, everything, true, inMarkets],
  [
    'another site',
    { ...narrowed, zdid: 42 },
    { key: GoodsKeys.site, items: [] },
    item('zdid', 43),
    true,
    { zdid: 43, color: ['黑'] },
  ],
  [
    'pre-sale goods',
    { sort: 'price_asc' },
    features,
    item('feature', 'preSelling'),
    true,
    { feature: ['preSelling'], sort: 'new_desc' },
  ],
  [
    'no more pre-sale goods',
    { feature: ['preSelling'], sort: 'new_desc' },
    features,
    item('feature', 'preSelling'),
    false,
    {},
  ],
  ['a price range', { price_egt: 5 }, priceFilterPanel, priceItem(undefined, 30), true, { price_elt: 30 }],
])('takes a press for %s', (_name, before, panel, pressed, isOn, after) => {
  const chosen = toggleGoodsFilter(goodsFilters(before), panel, pressed, isOn);
  expect(goodsParams(chosen)).toEqual(after);
  expect(isSameChoice(chosen, goodsFilters(after))).toBe(true);
});

it('keeps lists as lists, until the older search wants a text', () => {
  const chosen = goodsFilters({ color: ['黑', '白,红'], service: ['3'], price_elt: 30 });
  expect(goodsParams(chosen).color).toEqual(['黑', '白,红']);
  expect(goodsListQuery(chosen)).toEqual({ color: '黑,白,红', service: '3', price_elt: 30 });
});

it('marks a category that a link named by its number alone', () => {
  const women: FilterItem = { ...item('cate_id', 131), name: '女装', also: [{ type: 'sourse_cid', value: '16' }] };
  const marked = (filters: FilterMap) =>
    [everything, women].filter((one) => checkIsSelect(filters[GoodsKeys.category], one)).map(({ name }) => name);
  expect([{}, goodsFilters({ cate_id: 131 })].map(marked)).toEqual([['全部'], ['女装']]);
  expect(goodsParams(select({}, category, [women]))).toEqual({ cate_id: 131, sourse_cid: '16' });
});

it('knows a window of days again, whether it was pressed or picked', () => {
  const [, yesterday] = itemsOf(getListingTimePanel(chinaTime('2026-03-01')));
  const [new_time_start, new_time_end] = [chinaTime('2026-02-28').unix, chinaTime('2026-02-28').endOf('day').unix];
  const picked = goodsFilters({ new_time_start, new_time_end });
  expect(yesterday && checkIsSelect(picked[GoodsKeys.time], yesterday)).toBe(true);
});

it('brings crossed prices together, and takes an order for no filter', () => {
  const crossed = select({}, priceFilterPanel, [priceItem(300, 200)]);
  expect(goodsParams(withValidPriceRange(crossed))).toEqual({ price_egt: 200, price_elt: 200 });
  expect([{ sort: 'price_asc' }, { like: ['follow'] }].map((params) => isFiltering(goodsFilters(params)))).toEqual([
    false,
    true,
  ]);
});
