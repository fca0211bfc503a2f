import type { LegacyOrderNav } from '@/framework/api/records/legacyOrder';
import { stateKey } from '../stateKey';

export const legacyOrderKeys = {
  MY_ORDER_NAV_LIST_DEPRECATE: stateKey<LegacyOrderNav[]>('order.my_order_deprecate.nav_list'),
};
