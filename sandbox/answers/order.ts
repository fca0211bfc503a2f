import { findStall } from '../world/stalls/stalls';
import { signedIn, type Answers } from './answer';
import { legacyAfterSale } from './legacyAfterSale';
import { legacyOrders } from './legacyOrders';

const legacyTabs = {
  all: '全部',
  WAIT_USER_PAY: '待付款',
  WAIT_SEND: '待发货',
  SENDING: '已发货',
  REFUND: '退款/退货',
  SUCCESS: '已完成',
  CLOSED: '已关闭',
};

export const order: Answers<'order'> = {
  ...legacyOrders,
  ...legacyAfterSale,

  getOrderNav: (_world, _params, caller) => {
    signedIn(caller);
    return Object.fromEntries(Object.entries(legacyTabs).map(([value, name]) => [value, { name, value }]));
  },
  getOrderDiscount: (world, { sidStr = '' }) =>
    Object.fromEntries(sidStr.split(',').map((sid) => [sid, findStall(world, sid)?.discount ?? 0])),
};
