import type { ValueOf } from './ValueOf';

/** Where an order came from. */
export const EOrderSource = {
  SourcePC: '1',
  SourceAPP: '2',
  SourceTB: '3',
  Shopee: '4',
  Douyin: '105',
  Kuaishou: '106',
  PDD: '107',
  AlibabaC2M: '108',
  Tmall: '109',
  TaoTe: '110',
  WeChat: '111',
  OverSea: '112',
  JD: '113',
  Youzan: '114',
  Secoo: '115',
  Meituan: '116',
  Dangdang: '117',
  Suning: '118',
  Davdian: '119',
  Xingyun: '120',
  Miya: '121',
  Boluo: '122',
  Kuaituantuan: '123',
  Others: '124',
  XhsBySuperBoss: '125',
  TaoBaoBySuperBoss: '126',
  XhsBySelf: '225',
  TaoBaoBySelf: '226',
  PddBySelf: '227',
  TaoBaoBySG: '301',
  PddBySG: '302',
  MiaoShouTaoBao: '401',
  MiaoShouDY: '402',
  MiaoShouXHS: '403',
  MiaoShouKuaiShou: '404',
  MiaoShouPDD: '405',
  MiaoShouTiktok: '406',
} as const;
export type EOrderSource = ValueOf<typeof EOrderSource>;

/** How an order is placed. */
export const EOrderPlaceType = {
  MANUAL: 1,
  IMPORT: 2,
  PICKUP: 6,
} as const;
export type EOrderPlaceType = ValueOf<typeof EOrderPlaceType>;

/** Dropship send types. */
export const OrderSendType = {
  sendTypeLackFirst: 1,
  sendTypeHasFirst: 2,
  sendTypeTempLackNot: 3,
  sendTypeLackNot: 4,
  sendTypeHasTaken: 5,
  sendToday: 6,
  sendTomorrow: 7,
  sendAfterTomorrow: 8,
  sendThreeDaysLater: 9,
} as const;
export type OrderSendType = ValueOf<typeof OrderSendType>;

/** Tags of a dropship team. */
export const ETeamsTagType = {
  AVAILABLE: '1',
  FROMDOUYIN: '2',
  SUPPORTPICKUP: '3',
} as const;
export type ETeamsTagType = ValueOf<typeof ETeamsTagType>;

/** Who ships a package first. */
export const WhoShippedEarly = {
  default: 0,
  daifa: 1,
  buyer: 2,
} as const;
export type WhoShippedEarly = ValueOf<typeof WhoShippedEarly>;

export const TRADE_STATUS = {
  unpaid: 1,
  paid: 2,
  refund: 3,
  close: 4,
  cancel: 5,
  success: 6,
} as const;
export type TRADE_STATUS = ValueOf<typeof TRADE_STATUS>;

export const WITHDRAW_ORDER_STATUS = {
  unpaid: 1,
  success: 2,
  cancel: 3,
  close: 4,
  underReview: 5,
  processing: 6,
} as const;
export type WITHDRAW_ORDER_STATUS = ValueOf<typeof WITHDRAW_ORDER_STATUS>;

/** Business kinds of bills. */
export const BILL_BUSINESS_TYPE = {
  daifa: 'Tavodaifa',
  charge: 'Tavocharge',
  withdraw: 'Tavowithdraw',
  transform: 'Tavotrans',
} as const;
export type BILL_BUSINESS_TYPE = ValueOf<typeof BILL_BUSINESS_TYPE>;

/** Directions of bills. */
export const BILL_TYPE = {
  in: 'in',
  inFreeze: 'in_freeze',
  inSettle: 'in_settle',
  out: 'out',
  outFreeze: 'out_freeze',
  outSettle: 'out_settle',
} as const;
export type BILL_TYPE = ValueOf<typeof BILL_TYPE>;

/** Real-name certification. */
export const CERTIFICATION_STATUS = {
  noSubmit: -1111,
  underReview: 0,
  success: 3,
  fail: -1,
} as const;
export type CERTIFICATION_STATUS = ValueOf<typeof CERTIFICATION_STATUS>;

/** Date-range presets in days. */
export const CommonDateType = {
  today: '0',
  yesterday: '-1',
  last30Days: '30',
  last90Days: '90',
} as const;
export type CommonDateType = ValueOf<typeof CommonDateType>;

export const PayType = {
  EXCHANGE_GOOD: 'exchange_good',
} as const;
export type PayType = ValueOf<typeof PayType>;
