import type { ValueOf } from './ValueOf';

/* The status codes of placed orders. Their texts are in `utils/order/orderStatus`. */

/** A whole order. */
export const ORDER_STATUS = {
  unpaid: 0,
  paid: 2,
  paidWithNoPackage: 3,
  activeCancel: -21,
  timeoutCancel: -22,
  success: 50,
} as const;
export type ORDER_STATUS = ValueOf<typeof ORDER_STATUS>;

/** One package of an order. */
export const PACKAGE_STATUS = {
  unpaid: 1,
  paid: 2,
  shipped: 4,
  close: 7,
  refund: 8,
  return: 16,
  success: 32,
  activeCancel: -21,
  timeoutCancel: -22,
} as const;
export type PACKAGE_STATUS = ValueOf<typeof PACKAGE_STATUS>;

/** How the buyer gets the goods. These codes are texts. */
export const EReceivedMode = { EXPRESS: '1', SELF: '2' } as const;
export type EReceivedMode = ValueOf<typeof EReceivedMode>;

/** One piece of a package. */
export const PACKAGE_GOOD_STATUS = {
  ready: 54,
  shipped: 55,
  pending: 101,
  unprocessed: 102,
  inStock: 103,
  outOfStock: 104,
  received: 105,
  unShelves: 106,
  noLongerAvailable: 107,
  cancelPickup: 108,
  supplement: 109,
  exchanged: 110,
  exchanging: 111,
  wrongGoods: 112,
  unknow: 199,
  refunding: 201,
  refunded: 202,
  refundCancel: 203,
  refundCancelByDaifa: 204,
  exchange: 301,
  exchangeSuccess: 302,
  exchangeReject: 303,
  returning: 401,
  returnGoodsReject: 402,
  waitReturnGoods: 403,
  goodsReturned: 404,
  returned: 405,
  returnCancelByDaifa: 406,
  returnCancel: 407,
} as const;
export type PACKAGE_GOOD_STATUS = ValueOf<typeof PACKAGE_GOOD_STATUS>;

/** The refund or return of a piece. */
export const APPLY_STATUS = {
  none: 0,
  refunding: 201,
  refundSuccess: 202,
  returnApply: 401,
  returnReject: 402,
  waitReturn: 403,
  returning: 404,
  returnSuccess: 405,
} as const;
export type APPLY_STATUS = ValueOf<typeof APPLY_STATUS>;

export const APPLY_TYPE = { normal: 100, refund: 200, exchange: 300, return: 400 } as const;
export type APPLY_TYPE = ValueOf<typeof APPLY_TYPE>;

export const REFUND_APPLY_STATUS = { applyWait: 1, applyCompleted: 2, applyAutoCancel: 3 } as const;
export type REFUND_APPLY_STATUS = ValueOf<typeof REFUND_APPLY_STATUS>;

/** One piece of a refund. */
export const REFUND_DETAIL_STATUS = { waitProcess: 1, returning: 2, success: 3, fail: 4 } as const;
export type REFUND_DETAIL_STATUS = ValueOf<typeof REFUND_DETAIL_STATUS>;

export const RETURN_APPLY_STATUS = {
  applyCancel: -1,
  applyWait: 10,
  applyAccepted: 20,
  setExpress: 30,
  applyProgress: 40,
  applyCompleted: 100,
} as const;
export type RETURN_APPLY_STATUS = ValueOf<typeof RETURN_APPLY_STATUS>;

/** The dropship team's review of one returned piece. */
export const RETURN_DETAIL_REVIEW_STATUS = { agree: 1, reject: 0, cancel: -1, daifaCancel: -2 } as const;
export type RETURN_DETAIL_REVIEW_STATUS = ValueOf<typeof RETURN_DETAIL_REVIEW_STATUS>;

/** The progress of one returned piece. */
export const RETURN_DETAIL_RETURN_STATUS = { waitProcess: 0, returning: 1, success: 2, fail: 3 } as const;
export type RETURN_DETAIL_RETURN_STATUS = ValueOf<typeof RETURN_DETAIL_RETURN_STATUS>;

/** The state of the fee for a return. */
export const RETURN_FEE_STATUS = { unpaid: 10, paid: 20, finished: 30, canceled: 40 } as const;
export type RETURN_FEE_STATUS = ValueOf<typeof RETURN_FEE_STATUS>;

/** Teams of these sites show the return address before they have accepted the return. */
export const RETURN_NO_NEED_CONFIRM_IDS: readonly number[] = [42];

/** The kind of an order line. */
export const GOOD_TYPE_ALIAS = { good: 'Goods', gift: 'Gift', wrapper: 'Box', express: 'Express' } as const;
export type GOOD_TYPE_ALIAS = ValueOf<typeof GOOD_TYPE_ALIAS>;

/** The state of a team's request for additional postage. */
export const POSTAGE_APPLY_STATUS = { wait: 1, confirm: 2, paid: 3, close: 4, unknow: -99 } as const;
export type POSTAGE_APPLY_STATUS = ValueOf<typeof POSTAGE_APPLY_STATUS>;

/** Who removed a piece from a refund or return. */
export const CANCEL_USER_TYPE = { User: 1, Daifa: 2 } as const;
export type CANCEL_USER_TYPE = ValueOf<typeof CANCEL_USER_TYPE>;
