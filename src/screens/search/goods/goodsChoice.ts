import type { FilterMap } from '../../../filters/FilterPanel';
import {
  goodsFilters,
  GoodsKeys,
  goodsParams,
  isFiltering as hasFilters,
  withSort,
} from '../../../filters/slideout/goodsFilters';
import { clearFamily, isPanelSelect } from '../../../filters/state/filterMap';
import type { GoodsSearchParams } from '../../../framework/api/records/goodsSearch';
import type { ParamsOf } from '../../../framework/navigation/ScreenParams';
import { updateSpotFilterParams } from '../../../utils/search/spotGoods';

/** Everything that selects the goods of a list: the sort bar, the filter panel and the requests all use it. */
export interface GoodsChoice {
  site_id: number;
  keyword: string;
  filters: FilterMap;
  /** A category outside the filter, such as a recommended one. */
  cateIds?: string[];
}

const category = { key: GoodsKeys.category };

export const isFiltering = ({ cateIds, filters }: GoodsChoice): boolean =>
  Boolean(cateIds?.length) || hasFilters(filters);

/** Includes the sort options "video" and "spot", which leave goods out like a filter. */
export const leavesGoodsOut = (choice: GoodsChoice): boolean =>
  isFiltering(choice) || ['video', 'spot'].includes(goodsParams(choice.filters).sort ?? '');

/** Keyword and site alone. The keyword "现货" selects the sort option of that name where the site has it. */
export const withoutFilters = ({ keyword, site_id }: Pick<GoodsChoice, 'keyword' | 'site_id'>): GoodsChoice => {
  const { sort } = updateSpotFilterParams({ keyword, site_id });
  return { keyword, site_id, filters: goodsFilters({ sort }) };
};

/** With another keyword and the same filters. */
export const withKeyword = ({ site_id, filters, ...choice }: GoodsChoice, keyword: string): GoodsChoice => ({
  ...choice,
  site_id,
  keyword,
  filters: { ...filters, ...withoutFilters({ keyword, site_id }).filters },
});

/** With new filters. A category among them replaces a recommended one. */
export const withFilters = (choice: GoodsChoice, filters: FilterMap): GoodsChoice => ({
  ...choice,
  filters: goodsParams(filters).like?.includes('follow') ? withSort(filters, 'default') : filters,
  cateIds: isPanelSelect(filters, category) ? undefined : choice.cateIds,
});

/** A recommended category takes the place of the filter's. */
export const withRecommendedCategory = (choice: GoodsChoice, cateIds?: string[]): GoodsChoice => ({
  ...choice,
  filters: clearFamily(choice.filters, category),
  cateIds,
});

/** From a screen's parameters, which are strings when a link opens the screen. */
export const initialChoice = (
  zdid: number,
  params: Partial<NonNullable<ParamsOf<'ROUTES_SEARCH_RESULT'>>>,
): GoodsChoice => {
  const { keyword = '', sort, cate_pid, cate_id, selectRecommendCateId } = params;
  const choice = withoutFilters({ keyword, site_id: zdid });
  const named = { cate_id: Number(cate_pid) || undefined, sub_cate_id: Number(cate_id) || undefined };
  return {
    ...choice,
    filters: { ...choice.filters, ...goodsFilters({ sort: sort || undefined, ...named }) },
    cateIds: Number(selectRecommendCateId) ? [String(selectRecommendCateId)] : undefined,
  };
};

/** As parameters of the goods search, which takes one category: the most specific. */
export const toSearchParams = ({ filters, ...choice }: GoodsChoice): GoodsSearchParams => {
  const { cate_id, sub_cate_id = cate_id, feature, ...params } = goodsParams(filters);
  return {
    type: 'product-list',
    ...choice,
    ...params,
    new_cate_id: sub_cate_id,
    // The goods index has a name of its own for what stalls recommend.
    feature: feature?.map((name) => (name === 'recommend' ? 'recomme' : name)),
  };
};
