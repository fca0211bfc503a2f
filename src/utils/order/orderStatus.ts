import { ORDER_STATUS, PACKAGE_GOOD_STATUS, PACKAGE_STATUS } from '@/framework/config/enums/orderStatus';

export * from '@/framework/config/enums/orderStatus';

/* The names of status codes. Unknown codes have an empty text. */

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

export const ORDER_STATUS_MAP: Texts = new Map([
  [ORDER_STATUS.unpaid, '待付款'],
  [ORDER_STATUS.paid, '已付款'],
  [ORDER_STATUS.paidWithNoPackage, '已付款但暂无包裹信息'],
  [ORDER_STATUS.activeCancel, '主动取消订单'],
  [ORDER_STATUS.timeoutCancel, '超时取消订单'],
  [ORDER_STATUS.success, '订单交易完成'],
]);

export const PACKAGE_STATUS_MAP: Texts = new Map([
  [PACKAGE_STATUS.unpaid, '待付款'],
  [PACKAGE_STATUS.paid, '待发货'],
  [PACKAGE_STATUS.shipped, '已发货'],
  [PACKAGE_STATUS.close, '交易完成'],
  [PACKAGE_STATUS.refund, '退款'],
  [PACKAGE_STATUS.return, '退货退款'],
  [PACKAGE_STATUS.success, '交易完成'],
  [PACKAGE_STATUS.activeCancel, '交易关闭'],
  [PACKAGE_STATUS.timeoutCancel, '交易关闭'],
]);

export const PACKAGE_GOOD_STATUS_MAP: Texts = new Map([
  [PACKAGE_GOOD_STATUS.shipped, '已配送'],
  [PACKAGE_GOOD_STATUS.pending, '待处理'],
  [PACKAGE_GOOD_STATUS.unprocessed, '待拿货'],
  [PACKAGE_GOOD_STATUS.inStock, '拿货中'],
  [PACKAGE_GOOD_STATUS.outOfStock, '缺货'],
  [PACKAGE_GOOD_STATUS.received, '已拿货'],
  [PACKAGE_GOOD_STATUS.unShelves, '备货中'],
  [PACKAGE_GOOD_STATUS.noLongerAvailable, '断货'],
  [PACKAGE_GOOD_STATUS.cancelPickup, '拿货失败'],
  [PACKAGE_GOOD_STATUS.supplement, '补货'],
  [PACKAGE_GOOD_STATUS.exchanged, '已换货'],
  [PACKAGE_GOOD_STATUS.exchanging, '换货中'],
  [PACKAGE_GOOD_STATUS.wrongGoods, '档口配错货'],
  [PACKAGE_GOOD_STATUS.unknow, '未知状态'],
  [PACKAGE_GOOD_STATUS.refunding, '退款申请中'],
  [PACKAGE_GOOD_STATUS.refunded, '退款成功'],
  [PACKAGE_GOOD_STATUS.refundCancel, '退款取消'],
  [PACKAGE_GOOD_STATUS.refundCancelByDaifa, '退款被撤销'],
  [PACKAGE_GOOD_STATUS.exchange, '换货中'],
  [PACKAGE_GOOD_STATUS.exchangeSuccess, '换货成功'],
  [PACKAGE_GOOD_STATUS.exchangeReject, '拒绝换货'],
  [PACKAGE_GOOD_STATUS.returning, '退款退货申请中'],
  [PACKAGE_GOOD_STATUS.returnGoodsReject, '拒绝退货'],
  [PACKAGE_GOOD_STATUS.waitReturnGoods, '待买家寄回'],
  [PACKAGE_GOOD_STATUS.goodsReturned, '买家已寄回'],
  [PACKAGE_GOOD_STATUS.returned, '退货退款成功'],
  [PACKAGE_GOOD_STATUS.returnCancelByDaifa, '退货被撤消'],
  [PACKAGE_GOOD_STATUS.returnCancel, '退货取消'],
]);
