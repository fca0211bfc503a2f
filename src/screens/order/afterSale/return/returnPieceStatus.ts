import type { ReturnPiece } from '@/framework/api/records/afterSale';
import {
  RETURN_APPLY_STATUS,
  RETURN_DETAIL_RETURN_STATUS,
  RETURN_DETAIL_REVIEW_STATUS,
} from '@/utils/order/orderStatus';

const { applyWait, applyAccepted, setExpress, applyProgress, applyCompleted } = RETURN_APPLY_STATUS;
const { waitProcess, returning, success, fail } = RETURN_DETAIL_RETURN_STATUS;
const { agree, reject, cancel, daifaCancel } = RETURN_DETAIL_REVIEW_STATUS;

interface PieceStatus {
  statusText: string;
  remark: string;
  isCancel: boolean;
}

const scannedTexts: Partial<Record<number, string>> = {
  [waitProcess]: '待代发退货',
  [returning]: '代发退货中',
  [success]: '代发已退货 / 待退款',
  [fail]: '退货失败',
};

const withReason = (words: string, remark: string): string => (remark ? words + remark : '');

/** For a piece whose return the team has accepted. */
const agreedStatus = (
  { isScaned, returnStatus, remark }: ReturnPiece,
  status: RETURN_APPLY_STATUS,
): [string, string?] => {
  if (status === applyAccepted && !isScaned && returnStatus === waitProcess) return ['待寄回'];
  if (status === applyCompleted && isScaned && returnStatus === success) return ['代发已退货 / 退款成功'];
  if (status !== setExpress && status !== applyProgress) return [''];
  if (!isScaned) return [returnStatus === waitProcess ? '已寄回' : ''];
  return [scannedTexts[returnStatus] ?? '', returnStatus === fail ? withReason('原因：', remark) : ''];
};

/** The status text of one piece of a return, with the reason if it failed. */
export const returnPieceStatus = (piece: ReturnPiece, status: RETURN_APPLY_STATUS): PieceStatus => {
  const { status: review, returnStatus, isScaned, remark, backoffRemark } = piece;
  const toStatus = (statusText: string, why = '', isCancel = false): PieceStatus => ({
    statusText,
    remark: why,
    isCancel,
  });
  switch (review) {
    case daifaCancel:
      return toStatus('代发已撤销', backoffRemark, true);
    case cancel: {
      const hasFailed = status === applyCompleted && returnStatus === fail && isScaned;
      return toStatus('已取消', hasFailed ? withReason('代发退货失败，', remark) : '', true);
    }
    case reject:
      return status === applyWait
        ? toStatus('代发拒绝退货申请', withReason('代发拒绝退货申请，原因：', remark))
        : toStatus('');
    case agree:
      return toStatus(...agreedStatus(piece, status));
    default:
      return toStatus('');
  }
};
