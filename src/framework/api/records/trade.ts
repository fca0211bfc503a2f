import type { Lists } from '../lists/Lists';
/* Money is in fen. */

export type PaymentMethod = 'balance' | 'alipay' | 'weixin';

/** 1 unpaid, 2 paid, 3 refunded, 4 closed, 5 cancelled, 6 success. */
export type TradeStatus = 1 | 2 | 3 | 4 | 5 | 6;

export interface TradeRecord {
  id: string;
  money: number;
  subject: string;
  body: string;
  /** What it pays: orders, a charge of the wallet, or a withdrawal. */
  businessID: 'Tavodaifa' | 'Tavocharge' | 'Tavowithdraw';
  status: TradeStatus;
  /** Empty until it is paid. */
  channel: PaymentMethod | '';
  /** Unix seconds. */
  updated: number;
  /** The orders it pays, joined by ",". */
  sourceUnionIDS: string;
}

/** The wallet as the payment service knows it. */
export interface PayAccount {
  money: number;
  freezeMoney: number;
  /** There is a payment password. */
  isSecret: boolean;
}

/** What a payment can begin with. */
export interface TradeStart {
  account: PayAccount;
  channelList: { value: PaymentMethod; label: string }[];
  trade: TradeRecord;
}

export const tradeStart: Lists<TradeStart> = { channelList: [] };

/** Where a payment comes from, and where the payer goes afterwards: nowhere, in the app. */
export interface PaymentOrigin {
  client: 'app';
  returnURL: string;
}
