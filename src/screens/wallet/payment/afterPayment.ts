import type { TradeRecord } from '../../../framework/api/records/trade';
import { BILL_BUSINESS_TYPE } from '../../../framework/config/enums/orders';
import { changes } from '../../../framework/events/changes';
import { Navigator } from '../../../framework/navigation/Navigator';
import type { RouteName } from '../../../framework/navigation/routeNames';
import type { Move, ScreenParams } from '../../../framework/navigation/ScreenParams';
import { updateOrderCount } from '../../../utils/order/orderNavs';
import { ordersOf, type Due } from '../../../utils/payment/Due';
import { PaymentsUnderWay } from '../../../utils/payment/PaymentsUnderWay';
import { reportPayments } from '../../../utils/payment/reportPayments';
import { thisMoment } from '../../../utils/pending/Moment';
import { updateUserCount } from '../../../utils/user/updateUserCount';
import { updateWithdrawCount } from '../../../utils/user/updateWithdrawCount';
import { loadWallet } from '../balance/wallet';

const isForOrders = ({ businessID }: TradeRecord): boolean => businessID === BILL_BUSINESS_TYPE.daifa;

const refreshAfterPayment = (trade: TradeRecord, due: Due): void => {
  void updateUserCount();
  // This payment leads back to the wallet, which must open even if other counters fail to load.
  if (!isForOrders(trade)) return void loadWallet().catch(updateWithdrawCount);
  changes.emit('orders', ordersOf(due));
  void updateOrderCount();
};

const paymentRoutes: readonly string[] = ['ROUTES_PAYMENT_CENTER_ENTRY', 'ROUTES_USER_CHARGE'];

/**
 * The stack is the payer's screen, the payment and the result. If the user left the payment before its answer came, the
 * payer's screen is directly below the result.
 */
const backToPayer = async (): Promise<void> => {
  const [payer, payment] = (Navigator.getNavigationState().routes ?? []).slice(-3).map(({ name }) => name);
  Navigator.back(paymentRoutes.includes(payment ?? '') ? (payer as RouteName) : undefined);
  await Navigator.checkTransition();
};

type Target = Partial<Pick<ScreenParams['ROUTES_PAYMENT_CENTER_RESULT'], 'backRoute' | 'backRouteParams'>>;

/** Refreshes what the payment has changed and opens the next screen. */
export const continueAfterPayment = async (
  trade: TradeRecord,
  due: Due,
  { backRoute, backRouteParams = {} }: Target,
): Promise<void> => {
  refreshAfterPayment(trade, due);
  await backToPayer();
  const [orderId] = ordersOf(due);
  // The caller that sets `backRoute` also sets matching parameters.
  if (backRoute) Navigator.to(...([backRoute, backRouteParams] as Move));
  else if (orderId) Navigator.to('ROUTES_ORDER_DETAIL', { orderId });
};

/** Removes a paid trade from those under way, and reports it. Another phone may have paid it. */
export const finishPayment = async (id: string, due: Due): Promise<void> => {
  const payments = new PaymentsUnderWay();
  const payment = (await payments.find(id)) ?? { id, due, method: 'balance', startedAt: thisMoment(), isTaken: true };
  await payments.keep(payment);
  if ((await payments.settle(payment)) !== 'paid') void reportPayments();
};

/** For those who don't want to wait for the server any longer. */
export const exitBeforeResult = (due: Due, trade?: TradeRecord): Promise<void> => {
  if (trade) refreshAfterPayment(trade, due);
  return backToPayer();
};
