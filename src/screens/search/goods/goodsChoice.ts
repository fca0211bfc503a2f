import { isFiltering as hasFilters } from '../../../filters/slideout/choices';
import type { GoodsFilterParams } from '../../../filters/slideout/GoodsFilterParams';
import type { GoodsSearchParams } from '../../../framework/api/records/goodsSearch';
import type { ParamsOf } from '../../../framework/navigation/ScreenParams';
import { stringToArray } from '../../../utils/common/stringToArray';
import { updateSpotFilterParams } from '../../../utils/search/spotGoods';

/** All that a goods list is chosen by: its bar, its filter panel and its requests say what stands here. */
export interface GoodsChoice extends GoodsFilterParams {
  site_id: number;
  keyword: string;
  /** A category outside the filter, such as a recommended one. */
  cateIds?: string[];
}

/** The part that the filter panel shows. */
export const filtersOf = ({
  site_id: _site,
  keyword: _keyword,
  cateIds: _ids,
  ...filters
}: GoodsChoice): GoodsFilterParams => filters;

export const isFiltering = (choice: GoodsChoice): boolean =>
  Boolean(choice.cateIds?.length) || hasFilters(filtersOf(choice));

/** Two of the orders leave goods out, too. */
export const isNarrowed = (choice: GoodsChoice): boolean =>
  isFiltering(choice) || choice.sort === 'video' || choice.sort === 'spot';

/** Only what is searched, and where. Who types "现货" where there is such an order means that. */
export const cleared = ({ keyword, site_id }: Pick<GoodsChoice, 'keyword' | 'site_id'>): GoodsChoice => {
  const choice: GoodsChoice = { keyword, site_id };
  updateSpotFilterParams(choice);
  return choice;
};

/** With what the filter panel says now. Its categories take the place of a recommended one. */
export const filteredBy = (choice: GoodsChoice, filters: GoodsFilterParams): GoodsChoice => {
  const { keyword, site_id, cateIds } = choice;
  const isFollowing = stringToArray(filters.like).includes('follow');
  return {
    ...filters,
    ...(isFollowing && { sort: 'default' }),
    keyword,
    site_id,
    cateIds: filters.cate_id ? undefined : cateIds,
  };
};

/** A recommended category takes the place of the filter's. */
export const recommending = (choice: GoodsChoice, cateIds?: string[]): GoodsChoice => ({
  ...choice,
  cate_id: undefined,
  sourse_cid: undefined,
  sub_cate_id: undefined,
  sourse_sub_cid: undefined,
  cateIds,
});

/** From a screen's parameters, which links bring as texts. */
export const openingChoice = (
  site_id: number,
  params: Partial<NonNullable<ParamsOf<'ROUTES_SEARCH_RESULT'>>>,
): GoodsChoice => {
  const { keyword = '', sort, cate_pid, cate_id, selectRecommendCateId } = params;
  return {
    ...cleared({ keyword, site_id }),
    ...(sort && { sort }),
    cate_id: Number(cate_pid) || undefined,
    sub_cate_id: Number(cate_id) || undefined,
    cateIds: Number(selectRecommendCateId) ? [String(selectRecommendCateId)] : undefined,
  };
};

/** In the words of the goods search, which knows one category: the smallest. */
export const toSearchParams = (choice: GoodsChoice): GoodsSearchParams => ({
  type: 'product-list',
  ...choice,
  new_cate_id: choice.sub_cate_id ?? choice.cate_id,
});
