import { PanelType, type FilterItem, type FilterMap, type FilterPanel } from '../FilterPanel';
import {
  CategoryFilterPanelKey,
  CategoryFilterType,
  compatible,
  getCategoryFilterPanel,
} from '../panels/categoryPanel';
import { getMarketFilterPanel } from '../panels/marketPanel';
import { clearFamily, isPanelSelect } from '../state/filterMap';
import { filtersToParam } from '../state/filtersToParam';

const item = (name: string, value: string): FilterItem => ({ name, values: [{ type: 'sort', value }] });

const stallOrders = [item('综合排序', 'default'), item('代发量优先', 'sale')];

export const stallSortPanel: FilterPanel = {
  key: 'sortFilterPanel',
  panelName: '综合排序',
  items: stallOrders,
  defaultValue: stallOrders.slice(0, 1),
};

const newest = [item('上新', 'default')];

export const newGoodsPanel: FilterPanel = {
  key: 'defaultFilterPanel',
  panelName: '上新',
  type: PanelType.SingleSelect,
  items: newest,
  defaultValue: newest,
};

const pricePanel: FilterPanel = {
  key: 'priceFilterPanel',
  panelName: '价格',
  type: PanelType.Switch,
  items: [item('价格', 'price_asc'), item('价格', 'price_desc')],
};

const salesPanel: FilterPanel = {
  key: 'salesFilterPanel',
  panelName: '销量',
  type: PanelType.SingleSelect,
  items: [{ name: '销量', values: [{ type: 'bySales', value: 1 }] }],
};

export const getFlagshipStallPanels = async (siteId: number): Promise<readonly FilterPanel[]> => [
  stallSortPanel,
  ...(await Promise.all([getCategoryFilterPanel({ siteId }), getMarketFilterPanel({ siteId })])),
];

export const getFlagshipGoodsPanels = async (siteId: number): Promise<readonly FilterPanel[]> => [
  newGoodsPanel,
  await getCategoryFilterPanel({ siteId }),
  pricePanel,
  salesPanel,
];

export const hasCategory = (filters: FilterMap): boolean => isPanelSelect(filters, { key: CategoryFilterPanelKey });

export const withoutCategory = (filters: FilterMap): FilterMap => clearFamily(filters, { key: CategoryFilterPanelKey });

export interface FlagshipChoice {
  sort?: string;
  bySales?: number;
  keyword?: string;
  categories: readonly string[];
  market_ids?: number;
  floor_ids?: number | number[];
}

/** A hot category stands for itself; the panel's choice for all that belongs to it. */
export const toFlagshipChoice = (filters: FilterMap, hotCategory?: number): FlagshipChoice => {
  const { [CategoryFilterType.subCategory]: chosen = [], ...others } = filtersToParam(compatible(filters));
  return { ...others, categories: [chosen, hotCategory ? String(hotCategory) : []].flat() as string[] };
};
