import type { MarketShopRecord, StallExtend, StallLookup, StallRow } from '@/framework/api/records/stall';
import type { ShopDetail } from './ShopDetail';
import { shownLevel } from './shownLevel';

/** From the rows of lists and from the stall page's base record. */
export const fromStallRow = ({ sid, ...stall }: StallRow | StallExtend): ShopDetail => ({
  ...stall,
  shop_id: sid,
  kefu_info: {},
  shopExtend: {},
});

type FoundStall = Omit<MarketShopRecord, 'latestGoodsImg' | 'is_red'>;

/** From the rows of the market's and the flagship stalls' search. */
export const fromMarketShop = ({ vip_level, main_cate_name, ...stall }: FoundStall): ShopDetail => ({
  ...stall,
  vip_level: shownLevel(vip_level),
  main_cate_name: main_cate_name.join(','),
  kefu_info: {},
  shopExtend: {},
});

/** From a look-up of stalls by their ids. */
export const fromStallLookup = ({ sid, vip_level, service_num, ...stall }: StallLookup): ShopDetail => ({
  ...stall,
  shop_id: sid,
  vip_level: shownLevel(vip_level),
  service_num: service_num.join(','),
  kefu_info: {},
  shopExtend: {},
});
