import type { GoodsListQuery, GoodsSearchParams } from '../../framework/api/records/goodsSearch';
import type { Yuan } from '../../framework/api/records/money';
import { ESort } from '../../utils/search/sortOrders';
import type { FilterMap } from '../FilterPanel';
import { priceFilterPanel, PriceFilterType } from '../panels/priceFilterPanel';
import {
  followedStalls,
  getPropertyFilterPanelKey,
  PRESELL,
  PropertyFilterType,
  PropertyType,
} from '../panels/propertyPanels';
import { mergeSimilarityPanel } from '../panels/mergeSimilarityPanel';
import { UpdateTimeFilterType } from '../panels/updateTimePanel';
import { isSameChoice, toggleItem, select, selectedIn } from '../state/filterMap';
import { filtersToParam, type ParamMapping } from '../state/filtersToParam';
import { without } from '../state/items';

type Lists = Partial<Record<'color' | 'size' | 'service' | 'market_ids' | 'like' | 'feature', string[]>>;

/** What a goods list is narrowed to and ordered by, in the words of the goods search. What isn't chosen is absent. */
export interface GoodsFilterParams extends Lists, Pick<GoodsSearchParams, 'sort' | 'sourse_cid' | 'sourse_sub_cid'> {
  /** The site that was chosen among all. */
  zdid?: number;
  /** The platform's numbers of a category and of one of its parts; "sourse" are Taobao's. */
  cate_id?: number;
  sub_cate_id?: number;
  ml?: 1;
  price_egt?: Yuan;
  price_elt?: Yuan;
  /** Unix seconds. */
  new_time_start?: number;
  new_time_end?: number;
}

/** Where the choices of a goods list lie. Categories and markets lie within a site. */
export const GoodsKeys = {
  order: 'order',
  site: 'site',
  category: 'site_category',
  parts: 'site_category_parts',
  market: 'site_market',
  time: 'listingTime',
} as const;

const { updateTimeStart, updateTimeEnd } = UpdateTimeFilterType;

const places: readonly (readonly [key: string, ...types: (keyof GoodsFilterParams)[]])[] = [
  [GoodsKeys.order, 'sort'],
  [GoodsKeys.site, 'zdid'],
  [GoodsKeys.category, 'cate_id'],
  [GoodsKeys.parts, 'sub_cate_id'],
  [GoodsKeys.market, 'market_ids'],
  [GoodsKeys.time, updateTimeStart, updateTimeEnd],
  [mergeSimilarityPanel.key, 'ml'],
  [priceFilterPanel.key, PriceFilterType.minPrice, PriceFilterType.maxPrice],
  ...Object.entries(PropertyType).map(
    ([type, name]) => [getPropertyFilterPanelKey(name), type as keyof Lists] as const,
  ),
];

/** What a link or another screen narrows a list to. The names come with the panels. */
export const goodsFilters = (params: GoodsFilterParams): FilterMap =>
  places.reduce<FilterMap>((map, [key, ...types]) => {
    const values = types.map((type) => [params[type]].flat());
    if (values.every(([first]) => first === undefined)) return map;
    const itemAt = (place: number) => ({
      name: '',
      values: types.map((type, column) => ({ type, value: values[column]?.[place] })),
    });
    return select(map, { key }, values[0]?.map((_value, index) => itemAt(index)) ?? []);
  }, {});

const asTexts: ParamMapping = Object.fromEntries(
  [...Object.keys(PropertyFilterType), 'market_ids'].map((type) => [
    type,
    (value) => [type, [value].flat().map(String)],
  ]),
);

/** What the lists of goods are asked for by these choices. */
export const goodsParams = (filters: FilterMap): GoodsFilterParams => filtersToParam(filters, asTexts);

/** The same for the older goods search, which takes several values as a text. */
export const goodsListQuery = (filters: FilterMap): Partial<GoodsListQuery> =>
  Object.fromEntries(
    Object.entries(goodsParams(filters)).map(([name, value]) => [name, Array.isArray(value) ? value.join() : value]),
  );

export const withSort = (filters: FilterMap, sort?: string): FilterMap =>
  select(filters, { key: GoodsKeys.order }, sort ? [{ name: '', values: [{ type: 'sort', value: sort }] }] : []);

/** With the goods of followed stalls alone, or without that choice. */
export const withFollowedOnly = (filters: FilterMap, isOn: boolean): FilterMap => {
  const panel = { key: getPropertyFilterPanelKey(PropertyType.like) };
  const others = without(selectedIn(filters, panel), followedStalls);
  return select(filters, panel, isOn ? [...others, followedStalls] : others);
};

/** Whether anything is filtered: an order alone filters nothing. */
export const isFiltering = (filters: FilterMap): boolean => !isSameChoice(withSort(filters), {});

/** Choosing pre-sale goods also orders the list by the newest. */
export const toggleGoodsFilter: typeof toggleItem = (filters, panel, item, isChosen) => {
  const pressed = toggleItem(filters, panel, item, isChosen);
  return item.values[0]?.value === PRESELL ? withSort(pressed, isChosen ? ESort.new_desc : undefined) : pressed;
};
