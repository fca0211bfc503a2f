import type { MarketSelectArea } from '@/components/sheet/marketRows';
import type { OwnStall } from '@/framework/api/records/seller';

/** Where a stall is, for the sheet that chooses another place. It can't move to another city. */
export const stallLocation = (stall?: OwnStall): MarketSelectArea[] => {
  const { zdid, city_name, market_id, market_name, floor_id, floor_name } = stall ?? {};
  if (!zdid || !city_name) return [];
  const site = { areaName: city_name, id: zdid, disabled: true };
  if (!market_id || !market_name) return [site];
  const market = { areaName: market_name, id: market_id };
  return floor_id && floor_name ? [site, market, { areaName: floor_name, id: floor_id }] : [site, market];
};
