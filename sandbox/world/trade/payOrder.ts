/*
 * Takes an unpaid order to one of its ends: cancelled, timed out or paid. openOrderTrade opens one
 * trade for several orders and gives it a callback that books the payment and runs hasPaid for
 * each order that is still unpaid. Cancelling and expiry don't touch the trade, so the callback
 * has to look at each status again.
 */
import { BILL_BUSINESS_TYPE, EOrderPlaceType } from '@/framework/config/enums/orders';
import {
  GOOD_TYPE_ALIAS,
  ORDER_STATUS,
  PACKAGE_GOOD_STATUS,
  PACKAGE_STATUS,
} from '@/framework/config/enums/orderStatus';
import type { PaymentMethod } from '@/framework/api/records/trade';
import type { Account } from '../accounts';
import { findSku } from '../goods/skuLines';
import { notifyStalls } from '../messages/orderNews';
import { later } from '../schedule';
import { recordOrder } from '../stalls/boughtStalls';
import { book } from '../wallets';
import type { World } from '../World';
import { paymentOf } from './amounts';
import type { Order } from './Order';
import { startProcessing } from './teamWork';
import { openTrade, type Trade } from './trades';

/**
 * The parcels get the order's own status value, so both enums must agree on these two states.
 */
const close = (order: Order, status: typeof ORDER_STATUS.activeCancel | typeof ORDER_STATUS.timeoutCancel): void => {
  order.status = status;
  for (const parcel of order.parcels) parcel.status = status;
};

export const isUnpaid = ({ status }: Order): boolean => status === ORDER_STATUS.unpaid;

export const cancelOrder = (order: Order): void => close(order, ORDER_STATUS.activeCancel);

/** Schedules the end of an unpaid order. */
export const expireUnpaid = (world: World, order: Order): void =>
  later(world, order.payExpireTime - order.createTime, () => {
    // Paying or cancelling doesn't remove this timer, so the status is checked when it fires.
    if (isUnpaid(order)) close(order, ORDER_STATUS.timeoutCancel);
  });

const takeStock = (world: World, order: Order): void => {
  // Each piece stands for one unit, so three pieces of a SKU lower its stock three times. It stops
  // at 0: with 2 left, three pieces leave 0, not -1. Gifts and boxes have no SKU and are passed
  // over.
  for (const { ware } of order.parcels.flatMap(({ pieces }) => pieces)) {
    const sku = ware.kind === GOOD_TYPE_ALIAS.good && findSku(world, ware.goods, ware.color, ware.size);
    if (sku) sku.num = Math.max(0, sku.num - 1);
  }
};

const hasPaid = (world: World, order: Order, tradeId: string): void => {
  Object.assign(order, { status: ORDER_STATUS.paid, payTime: world.clock.now(), tradeId });
  for (const parcel of order.parcels) {
    parcel.status = PACKAGE_STATUS.paid;
    for (const piece of parcel.pieces) piece.status = PACKAGE_GOOD_STATUS.unprocessed;
  }
  takeStock(world, order);
  notifyStalls(world, order);
  recordOrder(world, order);
  if (order.type !== EOrderPlaceType.PICKUP) startProcessing(world, order);
};

const outside: Partial<Record<PaymentMethod, string>> = { alipay: '支付宝', weixin: '微信' };

/** One payment for several orders. Those that have ended meanwhile are not charged. */
export const openOrderTrade = (world: World, buyer: Account, orders: readonly Order[]): Trade => {
  const money = orders.reduce((sum, order) => sum + paymentOf(order), 0);
  const codes = orders.map(({ code }) => code).join(',');
  const given = {
    businessID: BILL_BUSINESS_TYPE.daifa,
    money,
    subject: '代发订单',
    body: `代发订单 ${codes}`,
    sourceUnionIDS: orders.map(({ id }) => id).join(','),
  };
  return openTrade(world, buyer, given, ({ record }) => {
    const content = `支付代发订单 ${codes}`;
    const paid = { businessID: BILL_BUSINESS_TYPE.daifa, tradeID: record.id };
    // A payment from outside is booked as income and expense, so that it appears in the bills.
    const from = record.channel && outside[record.channel];
    if (from) book(world, buyer, { ...paid, content: `${from}付款转入`, money });
    book(world, buyer, { ...paid, content, money: -money });
    for (const order of orders) {
      // The whole sum has been booked above, so an order that closed meanwhile gets its share back
      // as a separate entry. For orders of 3000 and 2000, the second one expired, -5000 is
      // followed by +2000.
      if (isUnpaid(order)) hasPaid(world, order, record.id);
      else book(world, buyer, { ...paid, content: `订单 ${order.code} 已关闭，退回付款`, money: paymentOf(order) });
    }
  });
};
