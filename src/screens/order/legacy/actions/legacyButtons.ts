import type { LegacyOrder } from '@/framework/api/records/legacyOrder';
import type { OrderButton } from '@/screens/order/actions/buttonTable';
import { hasActionableGoods, refundLines, returnLines } from '../legacyLines';

export type LegacyAction = 'cancel' | 'refund' | 'expedite' | 'contact' | 'return' | 'delay' | 'track' | 'confirm';

type Row = [action: LegacyAction, text: string, isShown?: (order: LegacyOrder) => boolean];

const contact: Row = ['contact', '联系代发'];
const hasGoods = ({ list }: LegacyOrder): boolean => hasActionableGoods(list);

/** From left to right, by the state of the order. */
const rows: Readonly<Partial<Record<string, readonly Row[]>>> = {
  WAIT_USER_PAY: [['cancel', '取消订单']],
  WAIT_SEND: [
    ['refund', '退款', (order) => hasActionableGoods(refundLines(order))],
    ['expedite', '催货', hasGoods],
    contact,
  ],
  SENDING: [
    ['return', '退货', (order) => hasActionableGoods(returnLines(order))],
    ['delay', '延迟收货', hasGoods],
    ['track', '查看物流'],
    ['confirm', '确认收货', hasGoods],
  ],
  SUCCESS: [contact],
  CLOSED: [contact],
};

/** What can be done with an older order. */
export const legacyButtons = (order: LegacyOrder): OrderButton<LegacyAction>[] =>
  (rows[order.common_params.status] ?? [])
    .filter(([, , isShown]) => isShown?.(order) ?? true)
    .map(([action, text]) => ({ action, text }));
