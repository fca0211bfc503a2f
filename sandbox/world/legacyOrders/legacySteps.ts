import { later } from '../schedule';
import { areaOf, type World } from '../World';
import type { Account } from '../accounts';
import { beginLegacyAfterSale } from './legacyAfterSale';
import { legacyOrdersOf } from './legacyBook';
import { lineStatus, type LegacyOrder } from './LegacyOrder';

const DELAY = 7 * 86400;

const moveLines = (order: LegacyOrder, from: number, to: number): void => {
  for (const line of order.lines) if (line.status === from) line.status = to;
};

/* A buyer's actions on an older order: each returns why it isn't possible, or undefined. */

export const cancelLegacyOrder = (order: LegacyOrder): string | undefined => {
  if (order.status !== 'WAIT_USER_PAY') return '订单状态已变化，不能取消';
  order.status = 'CLOSED';
  moveLines(order, lineStatus.unpaid, lineStatus.cancelled);
  return undefined;
};

/** Refunds and returns in progress continue. */
export const receiveLegacyOrder = (order: LegacyOrder): string | undefined => {
  if (order.status !== 'SENDING') return '订单状态已变化，不能确认收货';
  order.status = 'SUCCESS';
  moveLines(order, lineStatus.sent, lineStatus.received);
  return undefined;
};

export const delayLegacyReceipt = (order: LegacyOrder): string | undefined => {
  if (order.status !== 'SENDING') return '订单状态已变化，不能延长收货';
  if (order.isDelayed) return '每个订单只能延长一次收货时间';
  Object.assign(order, { isDelayed: true, receiptDue: order.receiptDue + DELAY });
  return undefined;
};

export const hurryLegacyOrder = ({ status }: LegacyOrder): string | undefined =>
  status === 'WAIT_SEND' ? undefined : '订单状态已变化，不能催货';

const awaitReceipt = (world: World, order: LegacyOrder): void => {
  const due = order.receiptDue;
  later(world, due - world.clock.now(), () => {
    if (order.receiptDue > due) awaitReceipt(world, order);
    else receiveLegacyOrder(order);
  });
};

/** Creates a buyer's older orders, once. */
export const beginLegacyOrders = areaOf((world: World, buyer: Account): void => {
  beginLegacyAfterSale(world, buyer);
  for (const order of legacyOrdersOf(world, buyer)) if (order.status === 'SENDING') awaitReceipt(world, order);
});
