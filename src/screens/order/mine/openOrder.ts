import type { OrderRecord } from '../../../framework/api/records/order';
import { Navigator } from '../../../framework/navigation/Navigator';

/** At one of its packages, or at what they have in common. */
export const openOrder = (order: OrderRecord, defaultFocusPackageIndex = -1): void =>
  Navigator.to('ROUTES_ORDER_DETAIL', { orderId: order.id, order, defaultFocusPackageIndex });
