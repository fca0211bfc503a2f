import type { GoodsSearchParams } from '@/framework/api/records/goodsSearch';

/** The sites that have goods in stock. */
export const SpotSites: readonly number[] = [42];

/** On such a site, the keyword "现货" selects the sort of that name. Changes and returns the record that it is given. */
export const updateSpotFilterParams = (params: GoodsSearchParams = {}): GoodsSearchParams => {
  if (params.keyword === '现货' && SpotSites.includes(params.site_id ?? 0)) params.sort = 'spot';
  return params;
};
