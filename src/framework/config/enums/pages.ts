import type { ValueOf } from './ValueOf';

/** The `channel` of account calls. */
export const EDeviceChannel = {
  WEB: 10,
  ANDROID: 11,
  IOS: 12,
  WEIXIN: 13,
  WAP: 14,
} as const;
export type EDeviceChannel = ValueOf<typeof EDeviceChannel>;

export const PageType = {
  stack: 'stack',
  tab: 'tab',
} as const;
export type PageType = ValueOf<typeof PageType>;

/** Entries of the slide-out menu. */
export const SlideMenuType = {
  HOME: 'home',
  NOTIFICATION: 'notification',
  SCAN: 'scan',
  SHOP_CART: 'shop_cart',
  ORDER: 'order',
  FOLLOW: 'follow',
  HISTORY: 'history',
  WALLET: 'wallet',
  TRANSACATION_RECORD: 'transaction_record',
  GUIDE: 'guide',
  FIND_STYLE_APPLET: 'find_style_applet',
  BUYER_SHOW_APPLET: 'buyer_show_applet',
  CUSTOMER_SERVICE: 'customer_service',
  SETTING: 'setting',
} as const;
export type SlideMenuType = ValueOf<typeof SlideMenuType>;

/** Ways to reach customer service. */
export const EServiceContactType = {
  phone: 'phone',
  offcialQQ: 'offcialQQ',
  chatWebView: 'chatWebView',
} as const;
export type EServiceContactType = ValueOf<typeof EServiceContactType>;

/** Whether the user allows the app to use the location. */
export const EPositionSwitch = {
  off: 'off',
  on: 'on',
} as const;
export type EPositionSwitch = ValueOf<typeof EPositionSwitch>;
