import type { RefundPiece } from '../../../../framework/api/records/afterSale';
import {
  CANCEL_USER_TYPE,
  PACKAGE_GOOD_STATUS,
  PACKAGE_GOOD_STATUS_MAP,
  REFUND_APPLY_STATUS,
  REFUND_DETAIL_STATUS,
} from '../../../../utils/order/orderStatus';

const { waitProcess, returning, success, fail } = REFUND_DETAIL_STATUS;

interface Told {
  statusText: string;
  remark: string;
  isCancel: boolean;
}

/** Goods that were fetched already go back to their stall first. */
const takeBack: Partial<Record<number, string>> = {
  [waitProcess]: '待代发退货',
  [returning]: '代发退货中',
  [fail]: '代发退货失败',
};

/** How far one piece of a refund has come: "已拿货 / 代发退货中". */
export const tellRefundPiece = (piece: RefundPiece, status: REFUND_APPLY_STATUS): Told => {
  const { takeStatus, detailStatus, isCancel, cancelUserType, backoffRemark, refuseRemark } = piece;
  const remark = piece.remark ?? '';
  const taken = PACKAGE_GOOD_STATUS_MAP.get(takeStatus);
  const told = (word: string | undefined, why = remark): Told => ({
    statusText: [taken, word].filter(Boolean).join(' / '),
    remark: why,
    isCancel: Boolean(isCancel),
  });
  if (isCancel) return cancelUserType === CANCEL_USER_TYPE.Daifa ? told('代发已撤销', backoffRemark) : told('已取消');
  if (takeStatus !== PACKAGE_GOOD_STATUS.received) return told(detailStatus === success ? '退款成功' : '待处理');
  if (detailStatus === success) {
    const end = status === REFUND_APPLY_STATUS.applyCompleted ? '退款成功' : '待退款';
    return { ...told(''), statusText: `退货成功 / ${end}` };
  }
  return told(takeBack[detailStatus], detailStatus === fail ? refuseRemark : remark);
};
