import type { StallFilters, StallSort } from '../../parts/shop/list/ShopListLoader';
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

/** The bar above a list of stalls, before it is known what its panels hold. */
export const firstStallPanels = (siteId: number): readonly FilterPanel[] => [
  sortFilterPanel,
  categoryPanelOf({ siteId }),
  marketPanelOf({ siteId }),
];

/** What the bar above a list of stalls offers. Rejects when the categories can't be had. */
export const getStallPanels = async (siteId: number): Promise<readonly FilterPanel[]> => [
  sortFilterPanel,
  ...(await Promise.all([getCategoryFilterPanel({ siteId }), getMarketFilterPanel({ siteId })])),
];

const lists = asLists(MarketFilterType.market, CategoryFilterType.subCategory);

/** What the list asks the platform for by these choices. */
export const toStallFilters = (filters: FilterMap): StallFilters => filtersToParam(filters, lists);
