import type { RefundPiece } from '@/framework/api/records/afterSale';
import {
  CANCEL_USER_TYPE,
  PACKAGE_GOOD_STATUS,
  PACKAGE_GOOD_STATUS_MAP,
  REFUND_APPLY_STATUS,
  REFUND_DETAIL_STATUS,
} from '@/utils/order/orderStatus';

const { waitProcess, returning, success, fail } = REFUND_DETAIL_STATUS;

interface PieceStatus {
  statusText: string;
  remark: string;
  isCancel: boolean;
}

/** Goods that the team has already picked up go back to their stall first. */
const stallReturnTexts: Partial<Record<number, string>> = {
  [waitProcess]: '待代发退货',
  [returning]: '代发退货中',
  [fail]: '代发退货失败',
};

/** The status text of one piece of a refund: "已拿货 / 代发退货中". */
export const refundPieceStatus = (piece: RefundPiece, status: REFUND_APPLY_STATUS): PieceStatus => {
  const { takeStatus, detailStatus, isCancel, cancelUserType, backoffRemark, refuseRemark } = piece;
  const remark = piece.remark ?? '';
  const pickUpText = PACKAGE_GOOD_STATUS_MAP.get(takeStatus);
  const toStatus = (word: string | undefined, why = remark): PieceStatus => ({
    statusText: [pickUpText, word].filter(Boolean).join(' / '),
    remark: why,
    isCancel: Boolean(isCancel),
  });
  if (isCancel)
    return cancelUserType === CANCEL_USER_TYPE.Daifa ? toStatus('代发已撤销', backoffRemark) : toStatus('已取消');
  if (takeStatus !== PACKAGE_GOOD_STATUS.received) return toStatus(detailStatus === success ? '退款成功' : '待处理');
  if (detailStatus === success) {
    const end = status === REFUND_APPLY_STATUS.applyCompleted ? '退款成功' : '待退款';
    return { ...toStatus(''), statusText: `退货成功 / ${end}` };
  }
  return toStatus(stallReturnTexts[detailStatus], detailStatus === fail ? refuseRemark : remark);
};
