import { describe, expect, it, vi } from 'vitest';
import { Toast } from '@/components/overlay/Toast';
import type { FilterItem, FilterMap, FilterPanel } from '../FilterPanel';
import {
  clearFamily,
  getDefaultFilterInfos,
  isPanelSelect,
  isSameChoice,
  toggleItem,
  select,
  selectedIn,
  syncFilters,
} from './filterMap';
import { filtersToParam } from './filtersToParam';
import { getItemName } from './getItemName';
import { isEqual } from './items';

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
  chosen.reduce<FilterMap>((map, [panel, ...items]) => select(map, panel, items), {});

it('finds a choice by its values, whatever its name', () => {
  expect(isEqual(item('days', 1, '今天'), item('days', '1', '12-23'))).toBe(true);
  expect(isEqual(red, blue)).toBe(false);
});

it.each([
  [1, [green]],
  [2, [blue, green]],
  [-1, [blue, green]],
])('takes presses in a panel for %s', (maxSelected, left) => {
  const panel = { ...colours, maxSelected };
  const presses: [FilterItem, boolean][] = [
    [red, true],
    [blue, true],
    [red, false],
    [green, true],
  ];
  const pressed = presses.reduce<FilterMap>((map, [one, isChosen]) => toggleItem(map, panel, one, isChosen), {});
  expect(selectedIn(pressed, panel)).toEqual(left);
});

it('says when a panel is full, and leaves one that needs a choice with it', () => {
  const toast = vi.spyOn(Toast, 'info').mockReturnValue();
  const full = mapOf([colours, red, blue]);
  expect(toggleItem(full, { ...colours, maxSelected: 2 }, green, true)).toBe(full);
  expect(toast).toHaveBeenCalledExactlyOnceWith('最多选择2个颜色');
  expect(selectedIn(toggleItem(full, { ...colours, maxSelected: 1, isRequire: true }, red, false), colours)).toEqual([
    red,
  ]);
});

describe('a map of choices', () => {
  it('counts the child panels as the panel’s own', () => {
    const filters = mapOf([floors, ...(floors.items as FilterItem[])]);
    expect([isPanelSelect(filters, markets), getItemName(markets, filters, true)]).toEqual([true, '市场(1)']);
    expect(isPanelSelect(clearFamily(filters, markets), markets)).toBe(false);
    expect([isSameChoice(filters, clearFamily(filters, markets)), isSameChoice({}, mapOf([floors]))]).toEqual([
      false,
      true,
    ]);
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
  const givenUp = syncFilters(check, like, byCheck, select(byCheck, like, []));
  expect(states(givenUp)).toEqual([false, false]);
  expect(syncFilters(undefined, like, none, byCheck)).toBe(byCheck);
});
