/*
 * Holds the steps a buyer can take on an older order, and the timer that confirms receipt without
 * the buyer. The steps test the order's status before they change it. `beginLegacyOrders` sets up
 * the first refunds and returns, then starts a timer for the orders being sent.
 */
import { refuse } from '../refuse';
import { later } from '../schedule';
import { areaOf, type World } from '../World';
import type { Account } from '../accounts';
import { beginLegacyAfterSale } from './legacyAfterSale';
import { legacyOrdersOf } from './legacyBook';
import { lineStatus, type LegacyOrder } from './LegacyOrder';

const DELAY = 7 * 86400;

/**
 * Lines with another status stay as they are, which keeps those in a refund or return out of the
 * change.
 */
const moveLines = (order: LegacyOrder, from: number, to: number): void => {
  for (const line of order.lines) if (line.status === from) line.status = to;
};

/* A buyer's actions on an older order. */

export const cancelLegacyOrder = (order: LegacyOrder): void => {
  if (order.status !== 'WAIT_USER_PAY') refuse('订单状态已变化，不能取消');
  order.status = 'CLOSED';
  moveLines(order, lineStatus.unpaid, lineStatus.cancelled);
};

/** Refunds and returns in progress continue. */
export const receiveLegacyOrder = (order: LegacyOrder): void => {
  if (order.status !== 'SENDING') refuse('订单状态已变化，不能确认收货');
  order.status = 'SUCCESS';
  moveLines(order, lineStatus.sent, lineStatus.received);
};

export const delayLegacyReceipt = (order: LegacyOrder): void => {
  if (order.status !== 'SENDING') refuse('订单状态已变化，不能延长收货');
  if (order.isDelayed) refuse('每个订单只能延长一次收货时间');
  Object.assign(order, { isDelayed: true, receiptDue: order.receiptDue + DELAY });
};

export const hurryLegacyOrder = ({ status }: LegacyOrder): void => {
  if (status !== 'WAIT_SEND') refuse('订单状态已变化，不能催货');
};

const awaitReceipt = (world: World, order: LegacyOrder): void => {
  const due = order.receiptDue;
  later(world, due - world.clock.now(), () => {
    // A delay only changes `receiptDue`; the running timer isn't moved. When it ends and finds a
    // later date, it waits for the remaining seven days.
    if (order.receiptDue > due) awaitReceipt(world, order);
    else if (order.status === 'SENDING') receiveLegacyOrder(order);
  });
};

/** Creates a buyer's older orders, once. */
export const beginLegacyOrders = areaOf((world: World, buyer: Account): void => {
  beginLegacyAfterSale(world, buyer);
  for (const order of legacyOrdersOf(world, buyer)) if (order.status === 'SENDING') awaitReceipt(world, order);
});
