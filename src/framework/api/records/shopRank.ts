import { orEmpty, type Lists } from '../lists/Lists';
import type { Flag } from './flag';

/** One ranking of a site's stalls. */
export interface ShopRankTask {
  id: number;
  title: string;
  startTime: string;
  endTime: string;
  /** JSON: `limit` is the number of places, `dateRange` the days that count. */
  condition: string;
}

export interface ShopRankInfo {
  shopName: string;
  isFlagship: Flag;
  isGold: Flag;
  renqi: number;
  /** The level that is shown. */
  vipLevel: number;
  marketName: string;
  floorName: string;
  /** The server's spelling, with a capital K. */
  dangKouNo: string;
  siteID: number;
  /** Joined by ",". */
  serviceNumber: string;
  isCrossSite: boolean;
}

/** A stall's place in a ranking. */
export interface ShopRankEntry {
  shopID: number;
  /** The rank, from 1. */
  sort: number;
  items: { item_pic_url: string }[];
  totalScore?: number;
  uploadCount: number;
  shopInfo: ShopRankInfo;
}

export const shopRankEntry: Lists<ShopRankEntry> = { items: orEmpty() };

/** A stall's best ranking; both are missing for a stall without a rank. */
export interface ShopCategoryRank {
  rank?: { sort: number };
  /** `condition` contains the category's id. */
  task?: { condition: string; title: string };
}
