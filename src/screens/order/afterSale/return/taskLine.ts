import type { ReturnCancelTask } from '@/framework/api/records/afterSale';
import { RETURN_APPLY_STATUS } from '@/utils/order/orderStatus';

/** Why the platform will cancel the return automatically. */
const [REFUSED, NO_NUMBER] = [1, 2];

/** What happens unless the buyer acts. `left` is empty once the time is over. */
export const taskLine = (
  status: RETURN_APPLY_STATUS,
  node: ReturnCancelTask['node'] | undefined,
  left: string,
): string => {
  if (status === RETURN_APPLY_STATUS.applyWait) {
    return node === REFUSED ? `${left && `${left}后`}系统将自动撤销被拒的退货申请` : '';
  }
  if (status !== RETURN_APPLY_STATUS.applyAccepted) return '';
  if (node !== NO_NUMBER) return '请填写寄回的物流单号';
  return `${left && `${left}后如未填写退货物流单号，`}系统将自动撤销您的退货申请(请填写寄回的物流单号)`;
};
