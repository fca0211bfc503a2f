import type { GoodsSearchParams } from '../../../framework/api/records/goodsSearch';
import type { ParamsOf } from '../../../framework/navigation/ScreenParams';
import { updateSpotFilterParams } from '../../../utils/search/spotGoods';

/** All that a goods list is chosen by: its bar, its filter panel and its requests say what stands here. */
export interface GoodsChoice extends GoodsSearchParams {
  /** The filter's category and its part; the smaller of the two is searched. */
  cate_id?: number;
  sub_cate_id?: number;
}

/** What every choice has, and what is no filter. */
const plain: readonly (keyof GoodsChoice)[] = ['keyword', 'site_id', 'type', 'sort'];

const isSet = (value: unknown): boolean => (Array.isArray(value) ? value.length > 0 : Boolean(value));

export const isFiltering = (choice: GoodsChoice): boolean =>
  Object.entries(choice).some(([name, value]) => !plain.includes(name as keyof GoodsChoice) && isSet(value));

/** Two of the orders leave goods out, too. */
export const isNarrowed = (choice: GoodsChoice): boolean =>
  isFiltering(choice) || choice.sort === 'video' || choice.sort === 'spot';

/** Only what is searched, and where. */
export const cleared = ({ keyword, site_id, type }: GoodsChoice): GoodsChoice =>
  updateSpotFilterParams({ keyword, site_id, type });

export const withCategory = (choice: GoodsChoice, category = 0, part = 0): GoodsChoice => ({
  ...choice,
  cate_id: category,
  sub_cate_id: part,
  new_cate_id: part || category || undefined,
});

/** From a screen's parameters, which links bring as texts. */
export const openingChoice = (
  site_id: number,
  params: Partial<NonNullable<ParamsOf<'ROUTES_SEARCH_RESULT'>>>,
): GoodsChoice => {
  const { keyword = '', sort, cate_pid, cate_id, selectRecommendCateId } = params;
  const recommended = Number(selectRecommendCateId) ? [String(selectRecommendCateId)] : undefined;
  const choice = withCategory({ keyword, site_id, cateIds: recommended }, Number(cate_pid), Number(cate_id));
  return updateSpotFilterParams(sort ? { ...choice, sort } : choice);
};
