import { ApiClient } from '@/framework/api/ApiClient';
import type { LegacyOrder } from '@/framework/api/records/legacyOrder';

export const readLegacyOrder = async (order_id: string): Promise<LegacyOrder> =>
  (await ApiClient.order.getOrderDetail({ order_id })).data;
