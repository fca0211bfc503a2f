import type { GoodsSearchParams } from '../../framework/api/records/goodsSearch';

/** The sites whose goods can be had from stock. */
export const SpotSites: readonly number[] = [42];

/** Who types "现货" on such a site means the sort of that name. Changes and returns the record it is given. */
export const updateSpotFilterParams = (params: GoodsSearchParams = {}): GoodsSearchParams => {
  if (params.keyword === '现货' && SpotSites.includes(params.site_id ?? 0)) params.sort = 'spot';
  return params;
};
