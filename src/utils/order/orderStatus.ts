import type { ValueOf } from '../../framework/config/enums/ValueOf';

/* Codes of placed orders with their texts. A code that a map doesn't know has no text. */

/** The tabs of the order list. */
export const ORDER_TYPES_MAP = [
  { name: '全部', value: 'all' },
  { name: '待付款', value: 'unpaid' },
  { name: '待发货', value: 'waitDelivery' },
  { name: '已发货', value: 'delivering' },
  { name: '退款', value: 'refund' },
  { name: '退货', value: 'return' },
  { name: '交易成功', value: 'success' },
  { name: '交易关闭', value: 'close' },
] as const;

type Texts = ReadonlyMap<number, string>;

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

export const ORDER_STATUS_MAP: Texts = new Map([
  [0, '待付款'],
  [2, '已付款'],
  [3, '已付款但暂无包裹信息'],
  [-21, '主动取消订单'],
  [-22, '超时取消订单'],
  [50, '订单交易完成'],
]);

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

export const PACKAGE_STATUS_MAP: Texts = new Map([
  [1, '待付款'],
  [2, '待发货'],
  [4, '已发货'],
  [7, '交易完成'],
  [8, '退款'],
  [16, '退货退款'],
  [32, '交易完成'],
  [-21, '交易关闭'],
  [-22, '交易关闭'],
]);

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

export const PACKAGE_GOOD_STATUS_MAP: Texts = new Map([
  [55, '已配送'],
  [101, '待处理'],
  [102, '待拿货'],
  [103, '拿货中'],
  [104, '缺货'],
  [105, '已拿货'],
  [106, '备货中'],
  [107, '断货'],
  [108, '拿货失败'],
  [109, '补货'],
  [110, '已换货'],
  [111, '换货中'],
  [112, '档口配错货'],
  [199, '未知状态'],
  [201, '退款申请中'],
  [202, '退款成功'],
  [203, '退款取消'],
  [204, '退款被撤销'],
  [301, '换货中'],
  [302, '换货成功'],
  [303, '拒绝换货'],
  [401, '退款退货申请中'],
  [402, '拒绝退货'],
  [403, '待买家寄回'],
  [404, '买家已寄回'],
  [405, '退货退款成功'],
  [406, '退货被撤消'],
  [407, '退货取消'],
]);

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

export const APPLY_TYPE = { normal: 100, refund: 200, exchange: 300, return: 400 } as const;

export const REFUND_APPLY_STATUS = { applyWait: 1, applyCompleted: 2, applyAutoCancel: 3 } as const;

/** One piece of a refund. */
export const REFUND_DETAIL_STATUS = { waitProcess: 1, returning: 2, success: 3, fail: 4 } as const;

export const RETURN_APPLY_STATUS = {
  applyCancel: -1,
  applyWait: 10,
  applyAccepted: 20,
  setExpress: 30,
  applyProgress: 40,
  applyCompleted: 100,
} as const;

/** What the dropship team says to one returned piece. */
export const RETURN_DETAIL_REVIEW_STATUS = { agree: 1, reject: 0, cancel: -1, daifaCancel: -2 } as const;

/** How far one returned piece has come. */
export const RETURN_DETAIL_RETURN_STATUS = { waitProcess: 0, returning: 1, success: 2, fail: 3 } as const;

/** What the buyer pays for a return. */
export const RETURN_FEE_STATUS = { unpaid: 10, paid: 20, finished: 30, canceled: 40 } as const;

/** Teams of these sites tell where to return goods before they have accepted the return. */
export const RETURN_NO_NEED_CONFIRM_IDS: readonly number[] = [42];

/** What a line of an order is. */
export const GOOD_TYPE_ALIAS = { good: 'Goods', gift: 'Gift', wrapper: 'Box', express: 'Express' } as const;

/** A team's demand for more postage. */
export const POSTAGE_APPLY_STATUS = { wait: 1, confirm: 2, paid: 3, close: 4, unknow: -99 } as const;

/** Who took a piece out of a refund or return. */
export const CANCEL_USER_TYPE = { User: 1, Daifa: 2 } as const;
