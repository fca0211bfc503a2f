import type { FilterItem, FilterMap, FilterPanel } from '../FilterPanel';
import { getMarketFilterPanel } from '../panels/marketPanel';
import { mergeSimilarityPanel } from '../panels/mergeSimilarityPanel';
import { priceFilterPanel } from '../panels/priceFilterPanel';
import { followedStalls, getPropertyFilterPanel, PropertyType } from '../panels/propertyPanels';
import { getTimedCategoryFilterPanel, type TimedCategoryPanel } from '../panels/timedCategoryPanel';
import { getUpdateTimeFilterPanel } from '../panels/updateTimePanel';
import { getDefaultFilterInfos } from '../state/filterMap';

export interface NewGoodsFilterMenu {
  mainPanels: readonly FilterPanel[];
  otherPanels: readonly FilterPanel[];
  defaultFilters: FilterMap;
  /** Offers the categories of the goods that were listed in the chosen time. */
  categories: TimedCategoryPanel;
  /** The same choice twice: in the bar and in the side panel. */
  follow: FilterPanel;
  like: FilterPanel;
}

const order = (name: string, sort: string): FilterItem => ({ name, values: [{ type: 'sort', value: sort }] });

const orders = [order('综合排序', 'default'), order('价格升序', 'price_asc'), order('价格降序', 'price_desc')];

const newGoodsSortPanel: FilterPanel = {
  key: 'comprehensive',
  isRequire: true,
  items: orders,
  defaultValue: orders.slice(0, 1),
};

const followCheckPanel: FilterPanel = {
  key: '_follow',
  panelName: '关注',
  type: 'Check',
  maxSelected: -1,
  items: [{ ...followedStalls, name: '关注' }],
};

/** The filters for the new goods of a site. Its markets are added later, for the side panel. */
export const getDropdownMenu = (zdid: number): NewGoodsFilterMenu => {
  const categories = getTimedCategoryFilterPanel(zdid);
  const listed = getUpdateTimeFilterPanel(zdid);
  const like = getPropertyFilterPanel(PropertyType.like);
  const mainPanels = [newGoodsSortPanel, categories, ...(listed ? [listed] : []), followCheckPanel];
  const otherPanels = [
    mergeSimilarityPanel,
    priceFilterPanel,
    getPropertyFilterPanel(PropertyType.color),
    getPropertyFilterPanel(PropertyType.size),
    getPropertyFilterPanel(PropertyType.feature),
    like,
    getPropertyFilterPanel(PropertyType.service),
  ];
  const defaultFilters = getDefaultFilterInfos([...mainPanels, ...otherPanels]);
  return { mainPanels, otherPanels, defaultFilters, categories, follow: followCheckPanel, like };
};

/** The menu with the site's markets before the services. */
export const withMarkets = async (menu: NewGoodsFilterMenu, zdid: number): Promise<NewGoodsFilterMenu> => {
  const markets = { ...(await getMarketFilterPanel({ siteId: zdid, isAllowMultiple: true })), numberOfLine: 3 };
  return { ...menu, otherPanels: menu.otherPanels.toSpliced(-1, 0, markets) };
};
