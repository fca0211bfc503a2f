import { legacyApplicationsOf, legacyOrdersOf, legacyStatusOf } from '../world/legacyOrders/legacyBook';
import {
  cancelLegacyOrder,
  delayLegacyReceipt,
  hurryLegacyOrder,
  receiveLegacyOrder,
} from '../world/legacyOrders/legacySteps';
import { pageOf } from '../world/paging';
import { refuse } from '../world/refuse';
import { findSite } from '../world/sites';
import type { World } from '../world/World';
import type { Answers, Caller } from './answer';
import { moveApplication } from './legacyAfterSale';
import { legacyBuyer, ownLegacyOrder } from './legacyCaller';
import { COURIER, legacyOrderRecord, traces } from './shapes/legacyOrder';

/** The status changes that a buyer can make to a whole order, by old and new status. */
const moves: Record<string, typeof cancelLegacyOrder> = { '0 -20': cancelLegacyOrder, '12 50': receiveLegacyOrder };

const parcelStates: readonly [part: string, state: string][] = [
  ['已签收', '已签收'],
  ['派送', '派送中'],
  ['已揽收', '已揽收'],
  ['', '运输中'],
];

/** Parcels to the caller's customers and back to the team. */
const ownParcel = (world: World, caller: Caller, number: string) => {
  const buyer = legacyBuyer(world, caller);
  const order = legacyOrdersOf(world, buyer).find(({ expressNo }) => expressNo === number);
  if (order) return { from: findSite(order.zdid)?.zd_name ?? '', to: '杭州', left: order.shipped };
  const back = legacyApplicationsOf(world, buyer).find(({ expressNo }) => expressNo === number);
  return back && { from: '杭州', to: findSite(back.order.zdid)?.zd_name ?? '', left: back.sent };
};

export const legacyOrders: Answers<'order'> = {
  getOrderList: (world, { nav = 'all', keyword = '', ...page }, caller) => {
    const orders = legacyOrdersOf(world, legacyBuyer(world, caller)).filter(
      (order) => (nav === 'all' || legacyStatusOf(order) === nav) && order.id.includes(keyword.trim()),
    );
    return pageOf(orders, page, (order) => legacyOrderRecord(world, order));
  },
  getOrderDetail: (world, { order_id }, caller) => legacyOrderRecord(world, ownLegacyOrder(world, caller, order_id)),

  postOrderStatusMove: (world, asked, caller) => {
    const order = ownLegacyOrder(world, caller, asked.order_id);
    if (asked.order_son_ids) return moveApplication(world, order, asked);
    const move = moves[`${asked.currentStatus} ${asked.nextStatus}`];
    return move ? move(order) : refuse('订单不支持该操作');
  },
  postOrderExpediting: (world, { order_id }, caller) => hurryLegacyOrder(ownLegacyOrder(world, caller, order_id)),
  postOrderDelay: (world, { order_id }, caller) => delayLegacyReceipt(ownLegacyOrder(world, caller, order_id)),

  getExpressDetail: (world, { express_no = '' }, caller) => {
    const parcel = (express_no && ownParcel(world, caller, express_no)) || refuse('没有该运单的物流信息');
    const list = traces(parcel.from, parcel.to, parcel.left, world.clock.now());
    const latest = list[0]?.context;
    const [, state = ''] = parcelStates.find(([part]) => latest?.includes(part)) ?? [];
    return { exp_text_name: COURIER, express_no, delivery_status_display: state, list };
  },
};
