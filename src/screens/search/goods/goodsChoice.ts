import type { FilterMap } from '@/filters/FilterPanel';
import { goodsFilters, GoodsKeys, goodsParams, withSort } from '@/filters/slideout/goodsFilters';
import { clearFamily } from '@/filters/state/filterMap';
import type { GoodsSearchParams } from '@/framework/api/records/goodsSearch';
import type { ParamsOf } from '@/framework/navigation/ScreenParams';
import { SORT_TAB_MAP, type SortTab } from '@/parts/goods/sort/sortTabs';
import { SpotSites, updateSpotFilterParams } from '@/utils/search/spotGoods';

/** Everything that selects the goods of a list: the sort bar, the filter panel and the requests all use it. */
export interface GoodsChoice {
  site_id: number;
  keyword: string;
  filters: FilterMap;
}

const { DEFAULT, NEW, PRICE, SPOT, VIDEO } = SORT_TAB_MAP;

/** The sort options of a site. */
export const sortTabsOf = ({ site_id }: Pick<GoodsChoice, 'site_id'>): readonly SortTab[] =>
  SpotSites.includes(site_id) ? [DEFAULT, NEW, PRICE, SPOT, VIDEO] : [DEFAULT, NEW, PRICE, VIDEO];

/** Keyword and site alone. The keyword "现货" selects the sort option of that name where the list has it. */
export const withoutFilters = (
  { keyword, site_id }: Pick<GoodsChoice, 'keyword' | 'site_id'>,
  sortTabs = sortTabsOf({ site_id }),
): GoodsChoice => {
  const { sort } = sortTabs.includes(SPOT) ? updateSpotFilterParams({ keyword, site_id }) : {};
  return { keyword, site_id, filters: goodsFilters({ sort }) };
};

/** With another keyword and the same filters. A sort option that the old keyword has selected goes with it. */
export const withKeyword = (choice: GoodsChoice, keyword: string, sortTabs?: readonly SortTab[]): GoodsChoice => {
  const { site_id, filters } = choice;
  const sortOf = (one: GoodsChoice) => goodsParams(one.filters).sort;
  const kept = sortOf(withoutFilters(choice, sortTabs)) === sortOf(choice) ? withSort(filters) : filters;
  return { site_id, keyword, filters: { ...kept, ...withoutFilters({ keyword, site_id }, sortTabs).filters } };
};

/** A recommended category takes the place of the filter's. */
export const withRecommendedCategory = ({ filters, ...choice }: GoodsChoice, id?: number): GoodsChoice => ({
  ...choice,
  filters: {
    ...clearFamily(filters, { key: GoodsKeys.category }),
    ...goodsFilters({ cateIds: id ? [String(id)] : undefined }),
  },
});

/** From a screen's parameters, which are strings when a link opens the screen. */
export const initialChoice = (
  zdid: number,
  params: Partial<NonNullable<ParamsOf<'ROUTES_SEARCH_RESULT'>>>,
): GoodsChoice => {
  const { keyword = '', sort, cate_pid, cate_id, selectRecommendCateId } = params;
  const choice = withoutFilters({ keyword, site_id: zdid });
  const named = {
    cate_id: Number(cate_pid) || undefined,
    sub_cate_id: Number(cate_id) || undefined,
    cateIds: Number(selectRecommendCateId) ? [String(selectRecommendCateId)] : undefined,
  };
  return { ...choice, filters: { ...choice.filters, ...goodsFilters({ sort: sort || undefined, ...named }) } };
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
