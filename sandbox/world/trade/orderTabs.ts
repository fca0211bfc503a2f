/*
 * Decides which orders each tab of the list holds, from the order's status and, for paid orders,
 * the states of its parcels.
 */
import { ORDER_STATUS, PACKAGE_STATUS } from '@/framework/config/enums/orderStatus';
import type { Order } from './Order';

const { paid, paidWithNoPackage, unpaid, success } = ORDER_STATUS;
const isSent = ({ parcels }: Order): boolean =>
  parcels.some(({ status }) => status === PACKAGE_STATUS.shipped || status === PACKAGE_STATUS.return);
/**
 * An order without parcels counts as waiting, which is how paidWithNoPackage orders get into
 * waitDelivery.
 */
const isWaiting = ({ parcels }: Order): boolean =>
  parcels.length === 0 ||
  parcels.some(({ status }) => status === PACKAGE_STATUS.paid || status === PACKAGE_STATUS.refund);

interface Tab {
  name: string;
  desc: string;
  holds: (order: Order) => boolean;
}

/** The tabs of the order list, with the orders that each contains. */
export const orderTabs: readonly Tab[] = [
  { name: 'all', desc: '全部', holds: () => true },
  { name: 'unpaid', desc: '待付款', holds: ({ status }) => status === unpaid },
  {
    name: 'waitDelivery',
    desc: '待发货',
    // Tabs can overlap: with one parcel shipped and another still paid, an order is here and in
    // delivering.
    holds: (order) => (order.status === paid || order.status === paidWithNoPackage) && isWaiting(order),
  },
  { name: 'delivering', desc: '待收货', holds: (order) => order.status === paid && isSent(order) },
  { name: 'success', desc: '已完成', holds: ({ status }) => status === success },
];
