import type { ValueOf } from './ValueOf';

/** Why a goods line can't be bought. */
export const InvalidType = {
  offShelf: 'offShelf',
  outOfService: 'outOfService',
  outOfStock: 'outOfStock',
  preSale: 'preSale',
} as const;
export type InvalidType = ValueOf<typeof InvalidType>;

export const InvalidTypeMap: ReadonlyMap<string, string> = new Map([
  ['offShelf', '下架'],
  ['outOfService', '无代发'],
  ['outOfStock', '缺货'],
  ['preSale', '预售'],
]);

/** Image-search generation, chosen by the remote configuration. */
export const EImgSearchVersion = {
  LEGACY: 0,
  V3: 1,
} as const;
export type EImgSearchVersion = ValueOf<typeof EImgSearchVersion>;

/** Parcel tracking states. */
export const ExpressStatus = {
  receipt: '0',
  onTheWay: '1',
  send: '2',
  received: '3',
  sendFailure: '4',
  difficultPkg: '5',
  receivedRefundPkg: '6',
} as const;
export type ExpressStatus = ValueOf<typeof ExpressStatus>;

export const ExpressStatusMAP: ReadonlyMap<string, string> = new Map([
  ['0', '揽件'],
  ['1', '在途中'],
  ['2', '正在派件'],
  ['3', '已签收'],
  ['4', '派送失败'],
  ['5', '疑难件'],
  ['6', '退件签收'],
]);

/** Review states of posts. `all` is a text, the others are numbers. */
export const NewsItemType = {
  all: '0',
  published: 1,
  checking: 2,
  invalid: 3,
} as const;
export type NewsItemType = ValueOf<typeof NewsItemType>;

export const FactoryType = {
  Company: 0,
  Personal: 1,
} as const;
export type FactoryType = ValueOf<typeof FactoryType>;
