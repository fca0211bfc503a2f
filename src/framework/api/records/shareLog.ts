import { orEmpty, type Lists } from '../lists/Lists';
import type { Yuan } from './money';
/** A platform that goods can be uploaded to. */
export interface UploadUrlEntry {
  channel: number | string;
  title: string;
  icon_url: string;
  /** Empty where the platform has no upload page for the goods. */
  upload_url: string;
}

/** One upload, share or download of a goods. */
export interface GoodsShareLog {
  /** 2: the app. */
  terminal: 2;
  operate: number;
  channel: number;
  /** 1 upload, 2 share, 3 download. */
  type: 1 | 2 | 3;
  siteID?: number;
  shopID?: number;
  goodsID?: number;
  itemPic?: string;
  itemNo?: string;
  itemCID?: number;
}

/** Days are numbers: 20250131. */
export interface ShareLogListRequest {
  siteID?: number;
  channels?: number[];
  startTime: number;
  endTime: number;
  itemNo?: string;
  pageSize: number;
  page: number;
}

/** One entry of the user's share log. */
export interface UploadRecord {
  id: number;
  goodsID: number;
  itemPic: string;
  itemNo: string;
  channel: number;
  /** Unix seconds. */
  shareTime: number;
  /** -1: off the shelf. */
  item_status: number;
  item_delist_time: string;
  itemUserNick: string;
  userName: string;
}

/** An entry of a stall's share log: who uploaded its goods. */
export type ShopShareRecord = Omit<UploadRecord, 'item_status' | 'item_delist_time'>;

export interface ShopShareQuery extends ShareLogListRequest {
  siteID: number;
  shopID: number;
  fields: (keyof ShopShareRecord)[];
}

export interface ShopShareDayQuery {
  siteID: number;
  shopID: number;
  startTime: number;
  endTime: number;
}

/** How often a stall's goods were uploaded on one day, by channel. */
export interface ShopShareDay {
  date: number;
  items: { channel: number; total: number }[];
}

export const shopShareDay: Lists<ShopShareDay> = { items: orEmpty() };

/** An entry of the one-key upload log; "dk" is the stall's side, "dl" the buyer's. Prices are in yuan. */
export interface UploadLog {
  dl_item_user_nick: string;
  dk_site_id: number;
  dk_shop_id: number;
  dk_goods_id: number;
  dk_goods_no: string;
  dk_shop_name: string;
  dk_item_id: number;
  dk_item_price: Yuan;
  dk_item_title: string;
  dk_item_pic_url: string;
  dl_item_pic_url: string;
  dk_item_type: number;
  dl_item_type: number;
  dl_item_price: Yuan;
  dl_item_title: string;
  token: string;
}
