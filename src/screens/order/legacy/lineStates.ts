/** The states of a line of an older order, and of a refund or return. */
export const ORDER_GOOD_STATUS = {
  toGet: 2,
  getting: 4,
  getted: 6,
  stockOut: 8,
  exchanging: 10,
  /** With the buyer, or on the way there. */
  sent: 12,
  refund: 14,
  refundReject: 15,
  refundSuccess: 16,
  return: 18,
  setExpress: 19,
  returning: 20,
  returnReject: 21,
  returnSuccess: 22,
  /** Only of an application. */
  cancel: -999,
} as const;

const S = ORDER_GOOD_STATUS;

export const ORDER_GOOD_STATUS_MAP: Readonly<Partial<Record<number, string>>> = {
  [S.toGet]: '待拿货',
  [S.getting]: '拿货中',
  [S.getted]: '已拿货',
  [S.stockOut]: '缺货',
  [S.exchanging]: '换货中',
  [S.refund]: '退款中',
  [S.refundReject]: '退款失败',
  [S.refundSuccess]: '退款成功',
  [S.return]: '退货中',
  [S.setExpress]: '退货中',
  [S.returning]: '退货中',
  [S.returnReject]: '退货失败',
  [S.returnSuccess]: '退货成功',
};

const refunds: readonly number[] = [S.refund, S.refundReject, S.refundSuccess];
const returns: readonly number[] = [S.return, S.setExpress, S.returning, S.returnReject, S.returnSuccess];

/** In a refund, a return or an exchange, even a refused or completed one. */
export const STATUS_RELATED_REFUND_RETURN: readonly number[] = [S.exchanging, ...refunds, ...returns];

/** What was refused can be applied for again. */
export const STATUS_CANNOT_REFUND_RETURN: readonly number[] = STATUS_RELATED_REFUND_RETURN.filter(
  (status) => status !== S.refundReject && status !== S.returnReject,
);

/** The page of the refund or return that a line in this state belongs to. */
export const pageOf = (status: number) => {
  if (refunds.includes(status)) return 'ROUTES_REFUND_DETAIL_DEPRECATE';
  return returns.includes(status) ? 'ROUTES_RETURN_DETAIL_DEPRECATE' : undefined;
};

/** The button of an application in each state. */
export const REFUND_RETURN_BTN_TEXT: Readonly<Partial<Record<number, string>>> = {
  [S.refund]: '取消申请',
  [S.refundReject]: '重新提交',
  [S.return]: '取消申请',
  [S.setExpress]: '填写物流单号',
  [S.returning]: '取消申请',
  [S.returnReject]: '重新提交',
};
