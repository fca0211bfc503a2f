import type { TradeRecord } from '../../../framework/api/records/trade';
import { BILL_BUSINESS_TYPE } from '../../../framework/config/enums/orders';
import { changes } from '../../../framework/events/changes';
import { Navigator } from '../../../framework/navigation/Navigator';
import type { RouteName } from '../../../framework/navigation/routeNames';
import type { Move, ScreenParams } from '../../../framework/navigation/ScreenParams';
import { updateOrderCount } from '../../../utils/order/orderNavs';
import { updateUserCount } from '../../../utils/user/updateUserCount';
import { updateWithdrawCount } from '../../../utils/user/updateWithdrawCount';
import { isWithdrawal } from './trades';

const firstOrderOf = ({ sourceUnionIDS }: TradeRecord): string => (sourceUnionIDS ?? '').split(',')[0] ?? '';

const isForOrders = ({ businessID }: TradeRecord): boolean => businessID === BILL_BUSINESS_TYPE.daifa;

const refresh = (trade: TradeRecord): void => {
  void updateUserCount();
  if (isWithdrawal(trade)) void updateWithdrawCount();
  if (!isForOrders(trade)) return;
  changes.emit('orders', [firstOrderOf(trade)]);
  void updateOrderCount();
};

const payments: readonly string[] = ['ROUTES_PAYMENT_CENTER_ENTRY', 'ROUTES_USER_CHARGE'];

/** Payer, payment, result. Whoever has left the payment before its answer came has the payer right below the result. */
const backToPayer = async (): Promise<void> => {
  const [payer, payment] = (Navigator.getNavigationState().routes ?? []).slice(-3).map(({ name }) => name);
  Navigator.back(payments.includes(payment ?? '') ? (payer as RouteName) : undefined);
  await Navigator.checkTransition();
};

type Target = Partial<Pick<ScreenParams['ROUTES_PAYMENT_CENTER_RESULT'], 'backRoute' | 'backRouteParams'>>;

/** Leads a payer on. What was paid shows on the screens that they come back to. */
export const leadOn = async (trade: TradeRecord, { backRoute, backRouteParams = {} }: Target): Promise<void> => {
  refresh(trade);
  await backToPayer();
  // Whoever names a screen gives it what it takes.
  if (backRoute) Navigator.to(...([backRoute, backRouteParams] as Move));
  else if (isForOrders(trade)) Navigator.to('ROUTES_ORDER_DETAIL', { orderId: firstOrderOf(trade) });
};

/** For those who don't want to wait for the server any longer. */
export const leaveUnsettled = (trade?: TradeRecord): Promise<void> => {
  if (trade) refresh(trade);
  return backToPayer();
};
