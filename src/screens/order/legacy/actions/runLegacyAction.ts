import { Toast } from '@/components/overlay/Toast';
import { ApiClient } from '@/framework/api/ApiClient';
import type { LegacyOrder, LegacyOrderStatus } from '@/framework/api/records/legacyOrder';
import { changes } from '@/framework/events/changes';
import { Navigator } from '@/framework/navigation/Navigator';
import { showDaifaContactCard } from '@/parts/order/contact/showDaifaContactCard';
import { sendOnce } from '@/utils/pending/sendOnce';
import { confirmAndSend, sendWithLoading } from '@/screens/order/actions/orderActions';
import { refundable, returnable, type LegacyLine } from '../legacyLines';
import { readLegacyOrder } from '../readLegacyOrder';
import type { LegacyAction } from './legacyButtons';

/** Numbers that only moves of a whole order know. */
const CANCEL = { currentStatus: 0, nextStatus: -20 };
const RECEIVE = { currentStatus: 12, nextStatus: 50 };

const idOf = ({ common_params }: LegacyOrder): string => common_params.order_id;

const moveOrder = (order_id: string, step: typeof CANCEL, end: LegacyOrderStatus): Promise<unknown> =>
  sendOnce<unknown>({
    name: `move old order ${order_id} to ${end}`,
    send: () => ApiClient.order.postOrderStatusMove({ order_id, ...step }),
    find: async () => (await readLegacyOrder(order_id)).common_params.status === end,
  });

/** Also after a failure: a second phone may have been quicker. */
const thenNotify = async (id: string, sent: Promise<void>): Promise<void> => {
  await sent;
  changes.emit('legacyOrders', [id]);
};

const cancelLegacyOrder = (order: LegacyOrder): void => {
  const id = idOf(order);
  confirmAndSend('您确认要取消该订单？', () =>
    thenNotify(
      id,
      sendWithLoading(() => moveOrder(id, CANCEL, 'CLOSED'), '已取消', '取消订单失败, 请重试'),
    ),
  );
};

const confirmLegacyReceipt = (order: LegacyOrder): void => {
  const id = idOf(order);
  confirmAndSend('是否确认收货?', () =>
    thenNotify(
      id,
      sendWithLoading(() => moveOrder(id, RECEIVE, 'SUCCESS'), '确认收货成功', '确认收货失败, 请重试'),
    ),
  );
};

const expediteLegacyOrder = (order: LegacyOrder): Promise<void> =>
  sendWithLoading(
    () => ApiClient.order.postOrderExpediting({ order_id: idOf(order) }),
    '已短信通知代发拿货发货',
    '催货失败, 请重试',
    Toast.info,
  );

const delayLegacyReceipt = (order: LegacyOrder): Promise<void> =>
  sendWithLoading(
    () => ApiClient.order.postOrderDelay({ order_id: idOf(order) }),
    '已延长7天确认收货',
    '延长收货时间失败, 请重试',
    Toast.info,
  );

const choiceOf = (order: LegacyOrder, goods: readonly LegacyLine[]) => ({
  orderId: idOf(order),
  team: order.common_params.team,
  goods,
});

const contact = ({ common_params: { team } }: LegacyOrder): Promise<void> =>
  showDaifaContactCard(team && { ...team, serviceName: team.daifa_name });

const handlers: Record<LegacyAction, (order: LegacyOrder) => unknown> = {
  cancel: cancelLegacyOrder,
  refund: (order) => Navigator.to('ROUTES_REFUND_GOODS_SELECT_DEPRECATE', choiceOf(order, refundable(order))),
  expedite: expediteLegacyOrder,
  contact,
  return: (order) => Navigator.to('ROUTES_RETURN_GOODS_SELECT_DEPRECATE', choiceOf(order, returnable(order))),
  delay: delayLegacyReceipt,
  track: (order) => Navigator.to('ROUTES_EXPRESS_DETAIL_DEPRECATE', { orderId: idOf(order) }),
  confirm: confirmLegacyReceipt,
};

export const runLegacyAction = (action: LegacyAction, order: LegacyOrder): unknown => handlers[action](order);
