import type { ReturnPiece } from '../../../../framework/api/records/afterSale';
import {
  RETURN_APPLY_STATUS,
  RETURN_DETAIL_RETURN_STATUS,
  RETURN_DETAIL_REVIEW_STATUS,
} from '../../../../utils/order/orderStatus';

const { applyWait, applyAccepted, setExpress, applyProgress, applyCompleted } = RETURN_APPLY_STATUS;
const { waitProcess, returning, success, fail } = RETURN_DETAIL_RETURN_STATUS;
const { agree, reject, cancel, daifaCancel } = RETURN_DETAIL_REVIEW_STATUS;

interface Told {
  statusText: string;
  remark: string;
  isCancel: boolean;
}

const afterScan: Partial<Record<number, string>> = {
  [waitProcess]: '待代发退货',
  [returning]: '代发退货中',
  [success]: '代发已退货 / 待退款',
  [fail]: '退货失败',
};

const because = (words: string, remark: string): string => (remark ? words + remark : '');

/** What the team has agreed to. */
const tellAgreed = (
  { isScaned, returnStatus, remark }: ReturnPiece,
  status: RETURN_APPLY_STATUS,
): [string, string?] => {
  if (status === applyAccepted && !isScaned && returnStatus === waitProcess) return ['待寄回'];
  if (status === applyCompleted && isScaned && returnStatus === success) return ['代发已退货 / 退款成功'];
  if (status !== setExpress && status !== applyProgress) return [''];
  if (!isScaned) return [returnStatus === waitProcess ? '已寄回' : ''];
  return [afterScan[returnStatus] ?? '', returnStatus === fail ? because('原因：', remark) : ''];
};

/** How far one piece of a return has come, and why no further. */
export const tellReturnPiece = (piece: ReturnPiece, status: RETURN_APPLY_STATUS): Told => {
  const { status: review, returnStatus, isScaned, remark, backoffRemark } = piece;
  const told = (statusText: string, why = '', isCancel = false): Told => ({ statusText, remark: why, isCancel });
  switch (review) {
    case daifaCancel:
      return told('代发已撤销', backoffRemark, true);
    case cancel: {
      const hasFailed = status === applyCompleted && returnStatus === fail && isScaned;
      return told('已取消', hasFailed ? because('代发退货失败，', remark) : '', true);
    }
    case reject:
      return status === applyWait ? told('代发拒绝退货申请', because('代发拒绝退货申请，原因：', remark)) : told('');
    case agree:
      return told(...tellAgreed(piece, status));
    default:
      return told('');
  }
};
