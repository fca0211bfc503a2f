import { legacyApplicationsOf, legacyOrdersOf } from '../../../../sandbox/world/legacyOrders/legacyBook';
import { apiMap } from '@/framework/api/apiMap';
import { refundable, returnable } from '@/screens/order/legacy/legacyLines';
import type { legacyOrderRoutes } from '@/screens/order/legacy/routes';
import { defined, type AreaOpenings, type Finder } from './AreaOpenings';

export const legacyOrderOpenings = async ({
  world,
  user,
  ask,
}: Finder): Promise<AreaOpenings<keyof typeof legacyOrderRoutes>> => {
  const [waiting, sent] = await Promise.all(
    ['WAIT_SEND', 'SENDING'].map(async (nav) =>
      defined((await ask(apiMap.order.getOrderList, { nav, page: 1, pageSize: 10 })).items[0]),
    ),
  );
  const choiceOf = (order: typeof waiting, linesOf: typeof refundable) => {
    const { common_params: about } = defined(order);
    return { orderId: about.order_id, team: about.team, goods: linesOf(defined(order)) };
  };
  const applied = (kind: 'refund' | 'return') => {
    const { id, order } = defined(legacyApplicationsOf(world, user).find((one) => one.kind === kind));
    return { orderId: order.id, missionId: id };
  };
  const refund = choiceOf(waiting, refundable);
  const back = choiceOf(sent, returnable);
  return {
    ROUTES_ORDER_SEARCH_RESULT_DEPRECATE: { keyword: defined(legacyOrdersOf(world, user)[0]).id },
    ROUTES_REFUND_GOODS_SELECT_DEPRECATE: refund,
    ROUTES_RETURN_GOODS_SELECT_DEPRECATE: back,
    ROUTES_REFUND_CONFIRM_DEPRECATE: refund,
    ROUTES_RETURN_CONFIRM_DEPRECATE: back,
    ROUTES_REFUND_DETAIL_DEPRECATE: applied('refund'),
    ROUTES_RETURN_DETAIL_DEPRECATE: applied('return'),
    ROUTES_EXPRESS_DETAIL_DEPRECATE: { orderId: back.orderId },
  };
};
