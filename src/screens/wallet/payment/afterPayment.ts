import type { TradeRecord } from '../../../framework/api/records/trade';
import { BILL_BUSINESS_TYPE } from '../../../framework/config/enums/orders';
import { changes } from '../../../framework/events/changes';
import { Navigator } from '../../../framework/navigation/Navigator';
import type { RouteName } from '../../../framework/navigation/routeNames';
import type { Move, ScreenParams } from '../../../framework/navigation/ScreenParams';
import { delayPromise } from '../../../utils/common/delayPromise';
import { updateOrderCount } from '../../../utils/order/orderNavs';
import { updateUserCount } from '../../../utils/user/updateUserCount';
import { updateWithdrawCount } from '../../../utils/user/updateWithdrawCount';
import { loadWallet } from '../balance/wallet';
import { isPaidOnServer } from './payTrade';
import { tradesAtAlipay } from './tradesAtAlipay';

const firstOrderOf = ({ sourceUnionIDS }: TradeRecord): string => (sourceUnionIDS ?? '').split(',')[0] ?? '';

const isForOrders = ({ businessID }: TradeRecord): boolean => businessID === BILL_BUSINESS_TYPE.daifa;

const refreshAfterPayment = (trade: TradeRecord): void => {
  void updateUserCount();
  // This payment leads back to the wallet, which must open even if other counters fail to load.
  if (!isForOrders(trade)) return void loadWallet().catch(updateWithdrawCount);
  changes.emit('orders', [firstOrderOf(trade)]);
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

type Params = Partial<ScreenParams['ROUTES_PAYMENT_CENTER_RESULT']>;
type Target = Pick<Params, 'backRoute' | 'backRouteParams'>;
type PendingPayment = Pick<Params, 'tradeId' | 'onFinish'>;

/** Refreshes what the payment has changed and opens the next screen. */
export const continueAfterPayment = async (
  trade: TradeRecord,
  { backRoute, backRouteParams = {} }: Target,
): Promise<void> => {
  refreshAfterPayment(trade);
  void tradesAtAlipay.remove(trade.id);
  await backToPayer();
  // The caller that sets `backRoute` also sets matching parameters.
  if (backRoute) Navigator.to(...([backRoute, backRouteParams] as Move));
  else if (isForOrders(trade)) Navigator.to('ROUTES_ORDER_DETAIL', { orderId: firstOrderOf(trade) });
};

/** Seconds between the checks of a trade after the payer has left. */
const RETRY_DELAYS = [5, 10, 20, 40, 60, 120];

/** Calls `onFinish` even if the payer has left: otherwise they would be asked to pay again. */
const finishInBackground = async (id: string, onFinish: () => unknown): Promise<void> => {
  for (const seconds of RETRY_DELAYS) {
    await delayPromise(seconds * 1000);
    if (await isPaidOnServer(id)) return void onFinish();
  }
};

/** For those who don't want to wait for the server any longer. */
export const exitBeforeResult = ({ tradeId, onFinish }: PendingPayment, trade?: TradeRecord): Promise<void> => {
  if (trade) refreshAfterPayment(trade);
  if (tradeId && onFinish) void finishInBackground(tradeId, onFinish);
  return backToPayer();
};
