import type { Flag } from '@/framework/api/records/flag';
import type { MarketShopRecord } from '@/framework/api/records/stall';
import { shownLevel } from '@/utils/shop/shownLevel';

/** A stall in any list. Each list has only some of the fields. */
export interface ShopItem {
  shopID?: number;
  shopName?: string;
  image?: string;
  isFlagship?: Flag;
  isGold?: Flag;
  /** Popular at present. */
  isRed?: Flag;
  renqi?: number;
  /** The level that is shown. */
  vipLevel?: number;
  marketName?: string;
  floorName?: string;
  dangkouNo?: string;
  mainCateName?: readonly string[];
  zdid?: number;
  /** Joined by ",". */
  serviceNum?: string;
  isCrossSite?: boolean;

  /** For rankings: the points, the number of uploads and the rank, from 1. */
  totalScore?: number;
  goodsNum?: number;
  ranking?: number;
}

export const toShopItem = (stall: MarketShopRecord & { service_num?: string; is_cross_site?: boolean }): ShopItem => ({
  shopID: stall.shop_id,
  shopName: stall.shop_name,
  image: stall.latestGoodsImg,
  isFlagship: stall.is_flagship,
  isGold: stall.is_gold,
  isRed: stall.is_red,
  renqi: stall.renqi,
  vipLevel: shownLevel(stall.vip_level) ?? 0,
  marketName: stall.market_name,
  floorName: stall.floor_name,
  dangkouNo: stall.dangkou_no,
  mainCateName: stall.main_cate_name,
  zdid: stall.zdid,
  serviceNum: stall.service_num,
  isCrossSite: stall.is_cross_site,
});
