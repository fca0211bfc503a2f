import { ApiClient } from '@/framework/api/ApiClient';
import type { OrderRecord } from '@/framework/api/records/order';

/** An order as the platform has it now, for checks. Screens show that of `getOrderDetail`, which asks for more. */
export const readOrder = async (id: string): Promise<OrderRecord> =>
  (await ApiClient.orderv2.getOrder({ id, platform: 'app' })).data;
