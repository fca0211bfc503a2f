import type { FilterItem, FilterMap, FilterPanel } from '@/filters/FilterPanel';
import { CategoryFilterPanelKey, CategoryFilterType } from '@/filters/panels/categoryPanel';
import { toStallFilters } from '@/filters/shop/stallFilters';
import { clearFamily, isPanelSelect, select, selectedIn } from '@/filters/state/filterMap';
import { filtersToParam, type ParamMapping } from '@/filters/state/filtersToParam';
import { holds } from '@/filters/state/items';
import type { GoodsIndexQuery } from '@/framework/api/records/goodsSearch';
import { hotPanel } from './hotCategories';

const order = (name: string, value: string, type = 'sort'): FilterItem => ({ name, values: [{ type, value }] });

const orders = [order('综合排序', 'default'), order('代发量优先', 'sale')];
const newest = order('上新', 'default');

export const sortFilterPanel: FilterPanel = {
  key: 'sortFilterPanel',
  items: orders,
  defaultValue: orders.slice(0, 1),
  isRequire: true,
};

export const defaultSortFilterPanel: FilterPanel = {
  key: 'defaultFilterPanel',
  panelName: '上新',
  type: 'SingleSelect',
  items: [newest],
  defaultValue: [newest],
};

export const priceFilterPanel: FilterPanel = {
  key: 'priceFilterPanel',
  panelName: '价格',
  type: 'Switch',
  items: [order('价格', 'price_asc'), order('价格', 'price_desc')],
};

export const salesFilterPanel: FilterPanel = {
  key: 'salesFilterPanel',
  panelName: '销量',
  type: 'SingleSelect',
  items: [order('销量', 'daifa_num', 'customOrder')],
};

/** A hot category and a category of the filter bar exclude each other: the last one pressed wins. */
export const resolveFilters = (pressed: FilterMap, before: FilterMap): FilterMap => {
  const chips = selectedIn(pressed, hotPanel);
  const category = { key: CategoryFilterPanelKey };
  if (chips.length === 0 || !isPanelSelect(pressed, category)) return pressed;
  const isOldChip = chips.every((chip) => holds(selectedIn(before, hotPanel), chip));
  return isOldChip ? select(pressed, hotPanel, []) : clearFamily(pressed, category);
};

const ofGoods: ParamMapping = {
  [CategoryFilterType.subCategory]: (ids) => ['childIds', [ids].flat()],
  customOrder: (field) => ['customOrder', [{ asc: false, field }]],
};

export const toStallQuery = (filters: FilterMap) => {
  const { sort = 'default', ...query } = toStallFilters(filters);
  return { ...query, sort, isRandom: sort === 'default' };
};

/** Sorted by sales, the list isn't limited to new goods. */
export const toGoodsQuery = (filters: FilterMap): GoodsIndexQuery => {
  const query: GoodsIndexQuery = filtersToParam(filters, ofGoods);
  return query.customOrder ? query : { sort: 'default', ...query, type: 'daily-new' };
};
