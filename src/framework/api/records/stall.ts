import { optional, orEmpty, type Lists } from '../lists/Lists';
import type { Flag } from './flag';

/*
 * The platform sends stalls in several forms, with one type for each. `vip_level` is the shown level (0 to 4), unless a
 * comment says that it is the shown level plus 1.
 */

/** The fields from which a stall's badges are derived. */
export interface StallBadges {
  is_flagship: Flag;
  is_gold: Flag;
  /** Popularity: 0, 1 or 10. */
  renqi: number;
  vip_level: number;
  /** Joined by ",". */
  service_num: string;
}

export interface StallPlace {
  market_name: string;
  floor_name: string;
  dangkou_no: string;
}

export interface StallRow extends StallBadges, StallPlace {
  sid: number;
  zdid: number;
  shop_name: string;
  /** Joined by ",". */
  main_cate_name: string;
  /** "YYYY-MM-DD HH:MM:SS" */
  created: string;
}

/** When and why a stall closes temporarily. */
export interface StallClosure {
  stopReason?: string;
  stopBeginTime?: string;
  stopEndTime?: string;
}

export interface StallContactSwitches {
  is_app_contact_on: Flag;
  is_app_im_on: Flag;
}

/** The base record of the stall page. */
export interface StallExtend extends StallRow {
  vip_end: string;
  flagship_end_time: string;
  address: string;
  ranking: number;
  strength_img_app: string;
  extend: { notice_desc: string };
}

/** The stall page's own record, loaded together with `StallExtend`. */
export interface StallView {
  sid: number;
  kefu_wangwang: string;
  categoryEnable: Flag;
  taoCategoryEnable: Flag;
  /** The shown level plus 1. */
  vipLevel: number;
  locationURL?: string;
  extend: { noticeDesc: string; shopExtend: StallClosure };
  kefuInfo: StallContactSwitches;
}

export interface StallCamel {
  sid: number;
  zdid: number;
  shopName: string;
  /** Joined by ",". */
  serviceNumber: string;
  isItemShow: Flag;
  address: string;
  floorName: string;
  cityName: string;
  marketName: string;
  marketID: number;
  floorID: number;
  dangkouNo: string;
  isFlagship: Flag;
  isGold: Flag;
  renqi: number;
  /** The shown level plus 1. */
  vipLevel: number;
  qq: string;
  phone: string;
  wechat: string;
  kefu_wangwang: string;
  itemUserNick: string;
  itemShopID: string;
  ytbIsOpen: Flag;
  ytbDeadline: string;
  mainSellers: string;
  deposit: number;
  /** Names joined by ","; `mainCateID` holds their ids in the same order. */
  mainCateName: string;
  mainCateID: string;
  categoryEnable: Flag;
  taoCategoryEnable: Flag;
  vipEnd: string;
  created: string;
  ranking: number;
  shopMobileUrl: string;
  flagshipEndTime: string;
  extend: { shopId: number; noticeDesc: string; strength_img_app: string; shopExtend: StallClosure };
  kefuInfo: StallContactSwitches;
}

/** A stall found by `market.searchShop`. */
export interface MarketShopRecord extends StallPlace {
  shop_id: number;
  shop_name: string;
  latestGoodsImg: string;
  is_flagship: Flag;
  is_gold: Flag;
  is_red: Flag;
  renqi: number;
  /** The shown level plus 1. */
  vip_level: number;
  main_cate_name: string[];
  zdid: number;
}

export const marketShopRecord: Lists<MarketShopRecord> = { main_cate_name: orEmpty() };

/** A stall looked up by its id with `market.searchESShop`. */
export interface StallLookup {
  sid: number;
  shop_name: string;
  is_flagship: Flag;
  is_gold: Flag;
  /** The shown level plus 1. */
  vip_level: number;
  service_num: string[];
  zdid: number;
}

export const stallLookup: Lists<StallLookup> = { service_num: orEmpty() };

export interface Market {
  /** Entries with negative ids aren't markets. */
  id: number;
  zdid: number;
  market_name: string;
  alias_name: string;
  /** 1: a market. */
  market_level: number;
  /** Its floors, if the answer includes them. */
  floor?: Floor[];
}

export const marketRow: Lists<Market> = {
  get floor() {
    return optional([marketRow]);
  },
};

export interface Floor extends Market {
  /** The id of the floor's market. */
  father_id: number;
}

export interface StallViewQuery {
  sid: number;
  zdid: number;
  keyword?: string;
  channel?: string;
  spm?: string;
  platform: 'ios' | 'android';
}

export interface StallSearchQuery {
  page: number;
  pageSize: number;
  zdid: number;
  /** The stall's name or number. */
  keyword?: string;
  /** Most ordered first. */
  sort?: 'sale';
  isRandom?: boolean;
  is_flagship?: 1;
  is_gold?: 1;
  main_cate_ids?: string[];
  market_ids?: number[];
  floor_ids?: number | number[];
  service?: number | number[];
}

/** Stalls by id, or those of a site. */
export interface StallLookupQuery {
  /** Joined by ",". */
  sids?: string;
  zdid?: number;
  page?: number;
  pageSize?: number;
  /** The shown level plus 1. */
  vipLevelGt?: number;
  mainSellers?: string[];
  marketIds?: string[];
  service?: string[];
  is_flagship?: 1;
}
