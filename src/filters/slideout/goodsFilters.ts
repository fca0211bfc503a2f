import type { GoodsListQuery, GoodsSearchParams } from '@/framework/api/records/goodsSearch';
import type { Yuan } from '@/framework/api/records/money';
import { ESort } from '@/utils/search/sortOrders';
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

type Lists = Partial<Record<'cateIds' | 'color' | 'size' | 'service' | 'market_ids' | 'like' | 'feature', string[]>>;

/**
 * What a goods list is filtered and sorted by, with the field names of the goods search. What isn't chosen is absent.
 */
export interface GoodsFilterParams extends Lists, Pick<GoodsSearchParams, 'sort' | 'sourse_cid' | 'sourse_sub_cid'> {
  /** The chosen site. */
  zdid?: number;
  /** The platform's ids of a category and of one of its parts; "sourse" ids are Taobao's. */
  cate_id?: number;
  sub_cate_id?: number;
  ml?: 1;
  price_egt?: Yuan;
  price_elt?: Yuan;
  /** Unix seconds. */
  new_time_start?: number;
  new_time_end?: number;
}

/** The panel keys of a goods filter. Categories and markets belong to a site, so their keys begin with its key. */
export const GoodsKeys = {
  order: 'order',
  site: 'site',
  category: 'site_category',
  parts: 'site_category_parts',
  recommended: 'site_category_recommended',
  market: 'site_market',
  time: 'listingTime',
} as const;

const { updateTimeStart, updateTimeEnd } = UpdateTimeFilterType;

const places: readonly (readonly [key: string, ...types: (keyof GoodsFilterParams)[]])[] = [
  [GoodsKeys.order, 'sort'],
  [GoodsKeys.site, 'zdid'],
  [GoodsKeys.category, 'cate_id'],
  [GoodsKeys.parts, 'sub_cate_id'],
  [GoodsKeys.recommended, 'cateIds'],
  [GoodsKeys.market, 'market_ids'],
  [GoodsKeys.time, updateTimeStart, updateTimeEnd],
  [mergeSimilarityPanel.key, 'ml'],
  [priceFilterPanel.key, PriceFilterType.minPrice, PriceFilterType.maxPrice],
  ...Object.entries(PropertyType).map(
    ([type, name]) => [getPropertyFilterPanelKey(name), type as keyof Lists] as const,
  ),
];

/** The filters that a link or another screen opens a list with. The names are added when the panels load. */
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
  [...Object.keys(PropertyFilterType), 'market_ids', 'cateIds'].map((type) => [
    type,
    (value) => [type, [value].flat().map(String)],
  ]),
);

/** The parameters of a goods request. */
export const goodsParams = (filters: FilterMap): GoodsFilterParams => filtersToParam(filters, asTexts);

/** The same for the older goods search, which takes several values as one text. */
export const goodsListQuery = (filters: FilterMap): Partial<GoodsListQuery> =>
  Object.fromEntries(
    Object.entries(goodsParams(filters)).map(([name, value]) => [name, Array.isArray(value) ? value.join() : value]),
  );

export const withSort = (filters: FilterMap, sort?: string): FilterMap =>
  select(filters, { key: GoodsKeys.order }, sort ? [{ name: '', values: [{ type: 'sort', value: sort }] }] : []);

/** Adds or removes the filter for goods of followed stalls. */
export const withFollowedOnly = (filters: FilterMap, isOn: boolean): FilterMap => {
  const panel = { key: getPropertyFilterPanelKey(PropertyType.like) };
  const others = without(selectedIn(filters, panel), followedStalls);
  return select(filters, panel, isOn ? [...others, followedStalls] : others);
};

/** Whether anything is filtered: sorting alone doesn't count. */
export const isFiltering = (filters: FilterMap): boolean => !isSameChoice(withSort(filters), {});

/** Includes the orders that leave goods out like a filter. */
export const leavesGoodsOut = (filters: FilterMap): boolean =>
  isFiltering(filters) || ['video', 'spot', 'accurate'].includes(goodsParams(filters).sort ?? '');

/** Choosing pre-sale goods also orders the list by the newest, unless only videos are asked for. */
export const toggleGoodsFilter: typeof toggleItem = (filters, panel, item, isChosen) => {
  const pressed = toggleItem(filters, panel, item, isChosen);
  const { sort } = goodsParams(filters);
  if (item.values[0]?.value !== PRESELL || sort === ESort.video) return pressed;
  if (isChosen) return withSort(pressed, ESort.new_desc);
  return sort === ESort.new_desc ? withSort(pressed) : pressed;
};
