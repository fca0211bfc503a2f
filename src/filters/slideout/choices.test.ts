import dayjs from 'dayjs';
import { expect, it } from 'vitest';
import type { FilterItem } from '../FilterPanel';
import { priceItem } from '../panels/priceFilterPanel';
import { chosenIn, choose, isFiltering, isSameParams, uncrossed, type GoodsPanel } from './choices';
import type { GoodsFilterParams } from './GoodsFilterParams';
import { getListingTimePanel } from './listingTimePanel';

const item = (...values: [type: string, value?: number | string][]): FilterItem => ({
  name: '',
  values: values.map(([type, value]) => ({ type, value })),
});
const namesIn = (params: GoodsFilterParams, panel: GoodsPanel) =>
  chosenIn(params, panel).selectedItems.map(({ name }) => name);

const narrowed: GoodsFilterParams = { cate_id: 131, sourse_cid: '16', sub_cate_id: 5, market_ids: '1,2', color: '黑' };

it.each<[string, GoodsFilterParams, FilterItem, boolean, GoodsFilterParams]>([
  ['one more of several', { color: '黑' }, item(['color', '白']), true, { color: '黑,白' }],
  ['the last of several', { service: '3' }, item(['service', 3]), false, {}],
  [
    'another category',
    narrowed,
    item(['cate_id', 7], ['sourse_cid', '9']),
    true,
    { cate_id: 7, sourse_cid: '9', market_ids: '1,2', color: '黑' },
  ],
  ['every category', narrowed, item(['cate_id'], ['sourse_cid']), true, { market_ids: '1,2', color: '黑' }],
  ['another site', { ...narrowed, zdid: 42 }, item(['zdid', 43]), true, { zdid: 43, color: '黑' }],
  [
    'pre-sale goods',
    { sort: 'price_asc' },
    item(['feature', 'preSelling']),
    true,
    { feature: 'preSelling', sort: 'new_desc' },
  ],
  ['no more pre-sale goods', { feature: 'preSelling', sort: 'new_desc' }, item(['feature', 'preSelling']), false, {}],
  ['a price range', { price_egt: 5 }, priceItem(undefined, 30), true, { price_elt: 30 }],
])('takes a press for %s', (_name, before, pressed, isOn, after) => {
  expect(isSameParams(choose(before, pressed, isOn), after)).toBe(true);
});

it('marks a category that a link named by its number alone', () => {
  const panel: GoodsPanel = {
    key: 'category',
    items: [
      { ...item(['cate_id'], ['sourse_cid']), name: '全部' },
      { ...item(['cate_id', 131], ['sourse_cid', '16']), name: '女装' },
    ],
  };
  expect([{}, { cate_id: 131 }].map((params) => namesIn(params, panel))).toEqual([['全部'], ['女装']]);
});

it('knows a window of days again, whether it was pressed or picked', () => {
  const today = dayjs('2026-03-01');
  const panel = getListingTimePanel(today);
  const [, yesterday] = Array.isArray(panel.items) ? (panel.items as FilterItem[]) : [];
  const params = choose({}, yesterday ?? item(), true);
  expect(params.new_time_start).toBe(dayjs('2026-02-28').unix());
  expect(chosenIn(params, panel).selectedItems[0]?.values).toEqual(yesterday?.values);
});

it('brings crossed prices together, and takes an order for no filter', () => {
  expect(uncrossed({ price_egt: 300, price_elt: 200 })).toEqual({ price_egt: 200, price_elt: 200 });
  expect([{ sort: 'price_asc', color: '' }, { like: 'follow' }].map(isFiltering)).toEqual([false, true]);
});
