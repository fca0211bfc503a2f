import { pageOf } from '../world/paging';
import { siteNotice } from '../world/siteNotices';
import { findTeam } from '../world/teams';
import { feeFor } from '../world/trade/charges';
import { findOrder, ordersOf } from '../world/trade/orderBook';
import { orderTabs } from '../world/trade/orderTabs';
import { cancelOrder, isUnpaid, openOrderTrade } from '../world/trade/payOrder';
import { placeOrder } from '../world/trade/placeOrder';
import { checkoutCounters } from '../world/trade/transfers';
import { Refusal, signedIn, type Answers } from './answer';
import { orderShape } from './shapes/order';

const REFUSED = 90000;

export const orderv2: Answers<'orderv2'> = {
  getOrderNavs: (_world, _params, caller) => {
    signedIn(caller);
    return { items: orderTabs.map(({ name, desc }, index) => ({ name, desc, index })) };
  },
  getOrderNavsCount: (world, _params, caller) => {
    const orders = ordersOf(world, signedIn(caller));
    return { items: orderTabs.map(({ name, holds }) => ({ name, count: orders.filter(holds).length })) };
  },
  getSiteConfig: (world, { siteID }) => siteNotice(world, Number(siteID)),

  getOrderFee: (world, { items }) => ({
    items: items.flatMap((wish) => {
      const team = findTeam(world, wish.serviceTeamID);
      return team ? feeFor(world, team, wish) : [];
    }),
  }),
  createOrder: (world, { items }, caller) => {
    const user = signedIn(caller);
    const results = items.map((wish) => placeOrder(world, user, wish));
    return {
      successIDs: results.flatMap((result) => (typeof result === 'string' ? [] : result.id)),
      fails: results.filter((result) => typeof result === 'string'),
    };
  },
  getCheckoutCounterConfig: () => ({ items: checkoutCounters }),
  cancelOrder: (world, { id }, caller) => {
    const order = findOrder(world, signedIn(caller), id);
    if (!order || !isUnpaid(order)) throw new Refusal(REFUSED, '订单状态已变化，不能取消');
    cancelOrder(order);
  },
  createOrderTrade: (world, { orderIDs }, caller) => {
    const user = signedIn(caller);
    const orders = orderIDs.flatMap((id) => findOrder(world, user, id) ?? []);
    if (orders.length === 0 || orders.length < orderIDs.length) throw new Refusal(REFUSED, '订单不存在');
    if (!orders.every(isUnpaid)) throw new Refusal(REFUSED, '订单状态已变化，请刷新');
    return { payID: openOrderTrade(world, user, orders).record.id };
  },

  getOrders: (world, query, caller) => {
    const tab = orderTabs.find(({ name }) => name === query.type);
    const orders = ordersOf(world, signedIn(caller)).filter((order) => tab?.holds(order) ?? true);
    return pageOf(orders, query, orderShape);
  },
  getOrder: (world, { id }, caller) => {
    const order = findOrder(world, signedIn(caller), id);
    if (!order) throw new Refusal(REFUSED, '订单不存在');
    return orderShape(order);
  },
};
