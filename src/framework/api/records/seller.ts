import { orEmpty, type Lists } from '../lists/Lists';
import type { Flag } from './flag';
import type { StallBadges, StallPlace } from './stall';

/** The state of an application: 0 under review, 1 approved, 2 refused. */
export type StallAudit = 0 | 1 | 2;

/** An approved stall in its owner's list. */
export interface OwnStallRow extends StallBadges, StallPlace {
  sid: number;
  apply_id: number;
  is_audited: 1;
  shop_name: string;
  zdid: number;
}

/** An application in its owner's list; the stall exists once it is approved. */
export interface StallApplicationRow extends StallPlace {
  apply_id: number;
  sid?: number;
  is_audited: StallAudit;
  shop_name: string;
  zdid: number;
}

/** How a goods' wholesale price is determined: by a formula from its Taobao price, or from its title or item number. */
export type PriceMode = 'formula' | 'title_cut' | 'item_no_cut';

/** A stall as its owner sees and edits it. */
export interface OwnStall extends StallBadges, StallPlace {
  sid: number;
  apply_id: number;
  is_audited: StallAudit;
  shop_name: string;
  zdid: number;
  city_name: string;
  market_id: number;
  floor_id: number;
  address: string;
  /** May contain HTML. */
  notice_desc: string;
  /** A second number follows after "/". */
  phone: string;
  wangwang_contact: string;
  qq: string;
  wechat: string;

  /** 0: its goods are synchronised with its Taobao shop. */
  syn_disable: Flag;
  /** The Taobao account. */
  item_user_nick: string;
  item_shop_url: string;
  price_mode: PriceMode | '';
  price_formula: string;
  /** The price rule in words. */
  privilege_desc: string;
}

/**
 * The stall that its owner acts as. Right after it was chosen from the list, only the fields of `OwnStallRow` are
 * known.
 */
export type ActingStall = Pick<OwnStall, keyof OwnStallRow> & Partial<OwnStall>;

/** The fields that an owner can change. */
export type StallField =
  | 'market_id'
  | 'floor_id'
  | 'dangkou_no'
  | 'address'
  | 'notice_desc'
  | 'phone'
  | 'qq'
  | 'wechat'
  | 'syn_disable'
  | 'item_user_nick'
  | 'item_shop_url'
  | 'price_mode'
  | 'price_formula'
  | 'privilege_desc';

export type StallChange = { [Field in StallField]: { field: Field; value: OwnStall[Field] } }[StallField];

/** 0: the field's last change is under review. */
export type ShopDataCheck = Partial<Record<StallField, Flag>>;

interface StallApplicationFacts {
  site_id: number;
  market_id: number;
  floor_id: number;
  address: string;
  dangkou_no: string;
  shop_name: string;
  contact_name: string;
  contact_phone: string;
  phone: string;
  wangwang_contact: string;
  qq?: string;
  wechat?: string;
  /** Joined by ",". */
  service_num?: string;
  /** "0": the goods are synchronised with the Taobao shop. */
  syn_disable: '0' | '1';
  price_mode?: PriceMode | '';
  price_formula?: string;
  privilege_desc?: string;
}

/** The form data of an application for a stall. */
export interface ShopApplication extends StallApplicationFacts {
  /** "1" with the goods of a Taobao shop, "11" without. */
  item_type: '1' | '11';
  taobao_url?: string;
  /** The linked Taobao account, under both spellings. */
  shop_wangwang?: string;
  shop_wanwang?: string;

  // The state of the forms is sent, too.
  area?: { areaName: string; id: number }[];
  agree?: boolean;
  isActive?: boolean;
  selectServices?: string[];
  errMsg?: Record<string, string>;
}

/** An application as stored on the server. */
export interface StoredShopApplication extends StallApplicationFacts {
  zdid: number;
  site_name: string;
  market_name: string;
  floor_name: string;
  item_shop_url?: string;
}

export interface ShopApplyResult {
  /** -1: there is no application. */
  status: -1 | StallAudit;
  /** A `StoredShopApplication` as JSON text. */
  shop_info: string;
  /** Why it was refused. */
  result: string;
}

/** A stall of the flagship list. */
export interface FlagshipShopRow extends StallPlace {
  shop_id: number;
  shop_name: string;
  zdid: number;
  is_flagship: Flag;
  is_gold: Flag;
  renqi: number;
  /** The shown level plus 1. */
  vip_level: number;
  main_cate_name: string[];
  latestGoodsItems: { gid: number; item_pic_url: string }[];
}

export const flagshipShopRow: Lists<FlagshipShopRow> = { main_cate_name: orEmpty(), latestGoodsItems: orEmpty() };
