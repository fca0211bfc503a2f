import type { OrderRecord } from '@/framework/api/records/order';
import { addSelfPickupStatus } from './addSelfPickupStatus';
import { checkBatchWaiting } from './checkBatchWaiting';
import { checkOrderIsPickBySelf } from './orderChecks';
import { readOrder } from './readOrder';

/** Converts orders from the server into those that screens show. */
export const correctOrders = async (orders: readonly OrderRecord[]): Promise<OrderRecord[]> => {
  const corrected = await checkBatchWaiting(orders);
  return corrected.some(checkOrderIsPickBySelf) ? addSelfPickupStatus(corrected) : corrected;
};

/** One order, as screens show it. */
export const getOrderDetail = async (id: string): Promise<OrderRecord> => {
  const order = await readOrder(id);
  const [corrected = order] = await correctOrders([order]);
  return corrected;
};
