import type { GoodsSearchParams } from '@/framework/api/records/goodsSearch';
import { CategoryFilterType } from '@/filters/panels/categoryPanel';
import { CategoryParamType } from '@/filters/panels/timedCategoryPanel';
import type { FilterMap } from '@/filters/FilterPanel';
import { filtersToParam, type ParamMapping } from '@/filters/state/filtersToParam';

const asCategories = (value: unknown): readonly [string, unknown] => ['cateIds', [value].flat().map(String)];

const mapping: ParamMapping = {
  [CategoryFilterType.category]: asCategories,
  [CategoryFilterType.subCategory]: asCategories,
  [CategoryParamType.category]: asCategories,
};

/** The filters as search parameters. Pre-sale goods come newest first unless another order was chosen. */
export const newGoodsParams = (filters: FilterMap): GoodsSearchParams => {
  const params: GoodsSearchParams = filtersToParam(filters, mapping);
  const isPreSale = [params.feature ?? []].flat().includes('preSelling');
  return isPreSale && params.sort === 'default' ? { ...params, sort: 'new_desc' } : params;
};
