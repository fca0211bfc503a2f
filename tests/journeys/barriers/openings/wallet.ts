import { createTopUp, openTopUpTrade } from '../../../../sandbox/world/topUps';
import { ordersOf } from '../../../../sandbox/world/trade/orderBook';
import { payTrade } from '../../../../sandbox/world/trade/trades';
import { apiMap } from '@/framework/api/apiMap';
import { WITHDRAW_ORDER_STATUS } from '@/framework/config/enums/orders';
import { ORDER_STATUS } from '@/framework/config/enums/orderStatus';
import type { walletRoutes } from '@/screens/wallet/routes';
import { topUp } from '@/utils/payment/Due';
import { defined, type AreaOpenings, type Finder } from './AreaOpenings';

export const walletOpenings = async ({
  world,
  user,
  ask,
}: Finder): Promise<AreaOpenings<keyof typeof walletRoutes>> => {
  const page = { page: 1, pageSize: 10 };
  const [{ items: bills }, oldBills] = await Promise.all([
    ask(apiMap.pay.getBills, page),
    ask(apiMap.user.getPayment, { ...page, page_size: 10 }),
    ask(apiMap.orderv2.getOrderNavs),
  ]);
  const paid = defined(openTopUpTrade(world, user, createTopUp(world, user, 10000)));
  payTrade(world, paid, 'balance');
  const unpaid = defined(ordersOf(world, user).find(({ status }) => status === ORDER_STATUS.unpaid));
  const { payID } = await ask(apiMap.orderv2.createOrderTrade, { orderIDs: [unpaid.id] });

  return {
    ROUTES_PAYMENT_CENTER_ENTRY: { tradeId: payID, due: { kind: 'orders', ids: [unpaid.id] } },
    ROUTES_PAYMENT_CENTER_RESULT: { tradeId: paid.record.id, due: topUp, business: 'Tavocharge' },
    ROUTES_USER_WITHDRAW_ACCOUNT_EDIT: { type: 'add' },
    ROUTES_USER_WITHDRAW_DEPOSIT: { accountId: '1' },
    ROUTES_USER_WITHDRAW_DETAIL: {
      info: { id: '1', money: 10000, created: world.clock.now(), status: WITHDRAW_ORDER_STATUS.success, remark: '' },
    },
    ROUTES_BILL_DETAIL: { bill: defined(bills[0]) },
    ROUTES_BILL_DETAIL_DEPRECATE: { bill: defined(oldBills.items[0]?.list[0]) },
  };
};
