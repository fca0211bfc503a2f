import type { StallFilters, StallSort } from '@/parts/shop/list/ShopListLoader';
import type { FilterItem, FilterMap, FilterPanel } from '../FilterPanel';
import { categoryPanelOf, CategoryFilterType, getCategoryFilterPanel } from '../panels/categoryPanel';
import { getMarketFilterPanel, MarketFilterType, marketPanelOf } from '../panels/marketPanel';
import { asLists, filtersToParam } from '../state/filtersToParam';

const order = (name: string, value: StallSort): FilterItem => ({ name, values: [{ type: 'sort', value }] });

const orders = [order('默认排序', 'default'), order('代发量优先', 'sale')];

export const sortFilterPanel: FilterPanel = {
  key: 'sortFilterPanel',
  panelName: '默认排序',
  items: orders,
  defaultValue: orders.slice(0, 1),
};

/** The bar above a list of stalls until its panels have loaded. */
export const firstStallPanels = (zdid: number): readonly FilterPanel[] => [
  sortFilterPanel,
  categoryPanelOf({ siteId: zdid }),
  marketPanelOf({ siteId: zdid }),
];

/** The panels of the bar above a list of stalls. */
export const getStallPanels = async (zdid: number): Promise<readonly FilterPanel[]> => [
  sortFilterPanel,
  ...(await Promise.all([getCategoryFilterPanel({ siteId: zdid }), getMarketFilterPanel({ siteId: zdid })])),
];

const lists = asLists(MarketFilterType.market, CategoryFilterType.subCategory);

/** The parameters of the stall list's request. */
export const toStallFilters = (filters: FilterMap): StallFilters => filtersToParam(filters, lists);
