import { describe, expect, it } from 'vitest';
import type { FilterItem, FilterMap, FilterPanel } from '../FilterPanel';
import { applyChanges, clearFamily, getDefaultFilterInfos, isPanelSelect, syncFilters } from './filterMap';
import { filtersToParam } from './filtersToParam';
import { getItemName } from './getItemName';
import { isEqual, mergeItems, toggleItem } from './items';

const item = (type: string, value: number | string, name = String(value)): FilterItem => ({
  name,
  values: [{ type, value }],
});
const [red, blue, green] = ['红色', '蓝色', '绿色'].map((colour) => item('color', colour)) as [
  FilterItem,
  FilterItem,
  FilterItem,
];
const colours: FilterPanel = {
  key: 'color_FilterPanel',
  panelName: '颜色',
  items: [red, blue, green],
  maxSelected: -1,
};
const markets: FilterPanel = { key: 'marketFilterPanel', panelName: '市场', items: [item('market_ids', 7, '十三行')] };
const floors: FilterPanel = { key: 'marketFilterPanel_7', items: [item('floor_ids', 71, '3楼')] };

const mapOf = (...chosen: [FilterPanel, ...FilterItem[]][]): FilterMap =>
  applyChanges(
    {},
    chosen.map(([panel, ...addItems]) => ({ panel, addItems })),
  );

describe('items', () => {
  it('are the same by their values, whatever their names', () => {
    expect(isEqual(item('days', 1, '今天'), item('days', '1', '12-23'))).toBe(true);
    expect(isEqual(red, blue)).toBe(false);
  });

  it('merge without doubles', () => {
    expect(mergeItems([red, blue], [blue, green], [red])).toEqual([blue, green]);
  });

  it('take a press back by the next one', () => {
    const none = { add: [], remove: [] };
    const pressed = toggleItem(none, red, true);
    expect(pressed).toEqual({ add: [red], remove: [] });
    expect(toggleItem(pressed, red, false)).toEqual(none);
  });
});

describe('a map of choices', () => {
  it('counts the child panels as the panel’s own', () => {
    const filters = mapOf([floors, ...(floors.items as FilterItem[])]);
    expect([isPanelSelect(filters, markets), getItemName(markets, filters, true)]).toEqual([true, '市场(1)']);
    expect(isPanelSelect(applyChanges(filters, clearFamily(filters, markets)), markets)).toBe(false);
  });

  it.each([
    [mapOf(), true, '颜色'],
    [mapOf([colours, red]), true, '红色'],
    [mapOf([colours, red]), false, '颜色'],
    [mapOf([colours, red, blue]), true, '颜色(2)'],
  ])('names its button', (filters, showsChoice, name) => {
    expect(getItemName(colours, filters, showsChoice)).toBe(name);
  });

  it('begins with the defaults', () => {
    const sort: FilterPanel = { key: 'sort', items: [], defaultValue: [item('sort', 'default', '综合排序')] };
    const filters = getDefaultFilterInfos([sort, colours]);
    expect([Object.keys(filters), getItemName(sort, filters, true)]).toEqual([['sort'], '综合排序']);
  });

  it('becomes parameters: one value alone, several as a list, own types by their mapping', () => {
    const days: FilterItem = {
      name: '今天',
      values: [
        { type: 'new_time_start', value: 5 },
        { type: '_days', value: 1 },
      ],
    };
    const price: FilterItem = { name: '自定义', values: [{ type: 'price_egt', value: 50 }, { type: 'price_elt' }] };
    const filters = mapOf(
      [colours, red, blue],
      [markets, item('market_ids', 7)],
      [{ key: 'time', items: [] }, days],
      [{ key: 'price', items: [] }, price],
      [{ key: 'cate', items: [] }, item('_category', '12')],
    );
    expect(filtersToParam(filters, { _category: (value) => ['cateIds', [value].flat()] })).toEqual({
      color: ['红色', '蓝色'],
      market_ids: 7,
      new_time_start: 5,
      price_egt: 50,
      cateIds: ['12'],
    });
  });
});

it('keeps a check of the bar and its twin in the side panel at one, whichever was pressed', () => {
  const follow = item('like', 'follow', '关注');
  const check: FilterPanel = { key: '_follow', items: [follow] };
  const like: FilterPanel = { key: 'like_FilterPanel', items: [item('like', 'buy'), item('like', 'follow')] };
  const none = mapOf();
  const states = (filters: FilterMap) => [isPanelSelect(filters, check), isPanelSelect(filters, like)];

  const byCheck = syncFilters(check, like, none, mapOf([check, follow]));
  expect(states(byCheck)).toEqual([true, true]);
  const givenUp = syncFilters(check, like, byCheck, applyChanges(byCheck, [{ panel: like, removeItems: [follow] }]));
  expect(states(givenUp)).toEqual([false, false]);
  expect(syncFilters(undefined, like, none, byCheck)).toBe(byCheck);
});
