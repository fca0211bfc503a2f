import type { ValueOf } from './ValueOf';

/** Notice types of the message centre. The blank at the end of `stockRelate` is part of the server's value. */
export const NoticeMsgType = {
  customer_service: 'appTavocustomerNotice',
  major_customer_service: 'appMajorCustomerNotice',
  gudie: 'appTakeGoodsNotice',
  order: 'appOrderNotice',
  platform: 'appSystemNotice',
  seller_consult: 'appSellerConsultNotice',
  buyer_consult: 'appBuyerConsultNotice',
  stock: 'appPrepareGoodsNotice',
  stockRelate: 'appReportedBills ',
} as const;
export type NoticeMsgType = ValueOf<typeof NoticeMsgType>;

export const LiveVideoType = {
  live: 'live',
  replay: 'replay',
} as const;
export type LiveVideoType = ValueOf<typeof LiveVideoType>;

/** State of a live room. */
export const liveItemStatus = {
  onPrepare: 0,
  onLine: 1,
  onEnded: 2,
  dropline: 3,
  onLimit: 4,
  onAbort: 5,
  onReplay: 6,
} as const;
export type liveItemStatus = ValueOf<typeof liveItemStatus>;

/** Connection events of the live-room socket. */
export const ESocketCommonEvent = {
  connect: 'connect',
  connect_error: 'connect_error',
  connect_timeout: 'connect_timeout',
  error: 'error',
  disconnect: 'disconnect',
  reconnect: 'reconnect',
  reconnect_attempt: 'reconnect_attempt',
  reconnecting: 'reconnecting',
  reconnect_error: 'reconnect_error',
  reconnect_failed: 'reconnect_failed',
  ping: 'ping',
  pong: 'pong',
} as const;
export type ESocketCommonEvent = ValueOf<typeof ESocketCommonEvent>;

/** Events of the live-room socket. */
export const ESocketLiveEvent = {
  COMMENTS: 'comments',
  USER_STATUS: 'behavior',
  LIVE_STATUS: 'live',
  AUDIENCES: 'audiences',
  LIKES: 'likes',
  NAVY: 'navy',
  AUTHORITY: 'authority',
  GOODS: 'current_goods',
} as const;
export type ESocketLiveEvent = ValueOf<typeof ESocketLiveEvent>;

/** What a viewer did, sent with the event `USER_STATUS`. */
export const ESocketLiveUserStatus = {
  buy: 'buy',
  click: 'click',
} as const;
export type ESocketLiveUserStatus = ValueOf<typeof ESocketLiveUserStatus>;

/** The share SDK's platform numbers of WeChat favourites, chats and timeline. */
export const SilenceShareTypes = {
  wechat_favor: 9,
  wechat_session: 2,
  wechat_timeline: 3,
} as const;
export type SilenceShareTypes = ValueOf<typeof SilenceShareTypes>;
