import type { OrderRecord } from '@/framework/api/records/order';
import { Navigator } from '@/framework/navigation/Navigator';

/** Opens the page of one package, or of the whole order. */
export const openOrder = (order: OrderRecord, defaultFocusPackageIndex = -1): void =>
  Navigator.to('ROUTES_ORDER_DETAIL', { orderId: order.id, order, defaultFocusPackageIndex });
