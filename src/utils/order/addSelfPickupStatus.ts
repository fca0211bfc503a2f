import { ApiClient } from '@/framework/api/ApiClient';
import type { OrderRecord } from '@/framework/api/records/order';
import { checkOrderIsPickBySelf } from './orderChecks';
import { WAITS_FOR_APPROVAL, type PickupPackage } from './packageTexts';

const MAX_CHARGES = 1000;

/** Marks, in place, the packages of pick-up orders whose transfer waits for approval, and returns the list. */
export const addSelfPickupStatus = async <Order extends Pick<OrderRecord, 'id' | 'type' | 'pkgs'>>(
  orders: Order[],
): Promise<Order[]> => {
  try {
    const { data } = await ApiClient.payext.getChargeList({
      statuses: String(WAITS_FOR_APPROVAL),
      page: 1,
      pageSize: MAX_CHARGES,
    });
    const waiting = new Set(data?.items?.map(({ outAccount }) => String(outAccount)));
    if (waiting.size === 0) return orders;
    for (const { id, pkgs } of orders.filter(checkOrderIsPickBySelf)) {
      const selfPickupStatus = waiting.has(String(id)) ? WAITS_FOR_APPROVAL : 0;
      for (const pkg of (pkgs ?? []) as PickupPackage[]) pkg.selfPickupStatus = selfPickupStatus;
    }
  } catch (error) {
    console.log('自提订单审批状态读取失败', error);
  }
  return orders;
};
