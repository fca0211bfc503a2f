import type { OrderFee } from '../../src/framework/api/records/order';
import { ECreateOrderGoodsTag } from '../../src/framework/config/enums/goods';
import { pageOf } from '../world/paging';
import { siteNotice } from '../world/siteNotices';
import { findTeam } from '../world/teams';
import { chargeFor, sumOf } from '../world/trade/charges';
import { findOrder, ordersOf } from '../world/trade/orderBook';
import { orderTabs } from '../world/trade/orderTabs';
import { cancelOrder, isUnpaid, openOrderTrade } from '../world/trade/payOrder';
import { placeOrder } from '../world/trade/placeOrder';
import { Refusal, signedIn, type Answers } from './answer';
import { orderShape } from './shapes/order';

const REFUSED = 90000;
const same = (money: number) => ({ original: money, discount: money });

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
    items: items.flatMap(({ serviceTeamID, siteID, detail }): OrderFee[] => {
      const team = findTeam(world, serviceTeamID);
      if (!team) return [];
      const charges = detail.flatMap((wish) => chargeFor(world, team, wish) ?? []);
      const goods = sumOf(charges, 'price');
      const checks = sumOf(charges, 'qcFee');
      const service = sumOf(charges, 'serviceFee');
      const isFilmed = detail.every(({ tags }) => tags.split(',').includes(ECreateOrderGoodsTag.VideoInDetail));
      const video = isFilmed ? team.record.deliveryVideoFee : 0;
      return [
        {
          siteID,
          goodsTotal: same(goods),
          qcFee: same(checks),
          daifaServiceFee: same(service),
          videoFee: same(video),
          total: same(goods + checks + service + video),
        },
      ];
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
