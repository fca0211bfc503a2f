import type { ValueOf } from './ValueOf';

/** Which goods list a list screen loads. */
export const EGoodsListTopic = {
  SKS: 0,
  KIDSWEAR: 1,
  QUALITY: 2,
  FREE_SHIPPING: 3,
  HOMEWARE: 4,
} as const;
export type EGoodsListTopic = ValueOf<typeof EGoodsListTopic>;

/** Replace the list, or append a page. */
export const EGoodsListLoadType = {
  UPDATE: 'update',
  PUSH: 'push',
} as const;
export type EGoodsListLoadType = ValueOf<typeof EGoodsListLoadType>;

export const ESksLoadMode = {
  NORMAL_PAGING: 0,
  RANDOM_PAGING: 1,
} as const;
export type ESksLoadMode = ValueOf<typeof ESksLoadMode>;

/** Goods tag ids. */
export const EGoodsTag = {
  DELIVERIN36H: '1',
  EDIT_LIMIT: '2',
  TAKEBACK: '3',
  PRESELL: '4',
  QUALITY: '5',
  NORETURN: '6',
  POSTAGEFREE: '7',
  SUPPLYCHAIN: '8',
  Wholesale: '9',
  OUT_TRADE: '10',
  TRACTOR: '11',
} as const;
export type EGoodsTag = ValueOf<typeof EGoodsTag>;

/** Services chosen per goods line when placing an order. */
export const ECreateOrderGoodsTag = {
  CheckQuality: '10',
  VideoInDetail: '100',
} as const;
export type ECreateOrderGoodsTag = ValueOf<typeof ECreateOrderGoodsTag>;

/** Image-search scope. */
export const EStuType = {
  all: 'all',
  accurate: 'accurate',
} as const;
export type EStuType = ValueOf<typeof EStuType>;

export const ESortKeyword = {
  ASC: 'asc',
  DESC: 'desc',
} as const;
export type ESortKeyword = ValueOf<typeof ESortKeyword>;

/** Sort tabs of a stall's goods. */
export const EShopListTab = {
  DEFAULT: 'default',
  ALL: 'all',
  NEW_DESC: 'new_desc',
  PRICE_ASC: 'price_asc',
  PRICE_DESC: 'price_desc',
  VIDEO: 'video',
} as const;
export type EShopListTab = ValueOf<typeof EShopListTab>;

/** The price tab that toggles between `PRICE_ASC` and `PRICE_DESC`. */
export const EShopListTabBrief = {
  PRICE: 'price',
} as const;
export type EShopListTabBrief = ValueOf<typeof EShopListTabBrief>;

/** Content tabs of a stall page. */
export const EShopContentTab = {
  DESC: 'description',
  GOOD: 'good',
  NEW: 'new',
  CAT: 'category',
  CUSTOMER: 'customer',
  STRENGTH_MERCHANT: 'strengthMerchant',
  STRENGTH_FACTORY: 'strengthFactory',
} as const;
export type EShopContentTab = ValueOf<typeof EShopContentTab>;

/** Bottom tabs of a stall page. */
export const EShopBottomTab = {
  DESC: 'description',
  GOOD: 'good',
  ADVISORY: 'advisory',
  CAT: 'category',
} as const;
export type EShopBottomTab = ValueOf<typeof EShopBottomTab>;

/** Stall service ids. */
export const EShopService = {
  DETAILS: 1,
  MODEL: 2,
  ONE: 3,
  RETURN_CASH: 4,
  RETURN_EXCHANGE: 5,
  NO_RETURN_EXCHANGE: 6,
  NO_RETURN_ONLY_EXCHANGE: 7,
  SUPPLYCHAIN: 8,
  WHOLESALE: 9,
  PAUSE_BUSINESS: 11,
  SUPPORT_INVOICE: 12,
  TEAM_TAVO: 17,
} as const;
export type EShopService = ValueOf<typeof EShopService>;

/** The market choice while applying for a stall. */
export const EMarketSelectType = {
  SELLER_JOIN: 1,
} as const;
export type EMarketSelectType = ValueOf<typeof EMarketSelectType>;

/** Review state of a stall application. */
export const CREATE_SHOP_TYPE = {
  checking: 0,
  success: 1,
  failure: 2,
} as const;
export type CREATE_SHOP_TYPE = ValueOf<typeof CREATE_SHOP_TYPE>;

/** The seller identity that a user declares. */
export const EIdentityAuth = {
  taobao_tMail: 1,
  pdd: 2,
  dy: 3,
  xhs: 4,
  cbec: 5,
  entity: 6,
  live: 7,
  other: 8,
  albb: 9,
  wx: 10,
} as const;
export type EIdentityAuth = ValueOf<typeof EIdentityAuth>;

/** A map, because a record with numeric keys would lose this order, which pickers use. */
export const EIdentityAuthMap: ReadonlyMap<number, string> = new Map([
  [1, '淘宝（天猫）店主'],
  [2, '拼多多店主'],
  [3, '抖店（抖音）店主'],
  [9, '1688商家'],
  [4, '小红书店主'],
  [5, '跨境商家'],
  [6, '实体店主'],
  [7, '直播卖货'],
  [10, '微商'],
  [8, '其他平台卖家'],
]);
