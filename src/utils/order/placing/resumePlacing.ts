import { Alert } from '@/components/overlay/Alert';
import { Toast } from '@/components/overlay/Toast';
import { Navigator } from '@/framework/navigation/Navigator';
import { OutcomeUnknown } from '@/utils/pending/OutcomeUnknown';
import type { PlacedOrder } from './findPlaced';
import { resolveLastPlacement } from './placeOrders';

/** `to` would leave an open list of orders as it is, perhaps with other ones. */
const openUnpaid = (): void => {
  const isOpen = Navigator.getNavigationState().routes?.at(-1)?.name === 'ROUTES_ORDER_MY_ORDER';
  Navigator[isOpen ? 'replace' : 'to']('ROUTES_ORDER_MY_ORDER', { nav: 'unpaid' });
};

/** Reminds the buyer of orders that were placed but not paid. */
export const showPlacedDialog = (message = '上次提交的订单已生成，请在订单关闭前付款。'): void =>
  Alert.alert({
    title: '订单已提交',
    message,
    cancelText: '稍后付款',
    confirmText: '去付款',
    onConfirm: openUnpaid,
  });

const reportLastPlacement = async (): Promise<PlacedOrder[]> => {
  const placement = await resolveLastPlacement();
  if (!placement) return [];
  if (placement.placed.length === 0) {
    Toast.info(`上次的订单没有提交成功，${placement.isFromCart ? '商品还在进货车里' : '请重新下单'}`, 3);
  }
  if (placement.placed.some(({ isUnpaid }) => isUnpaid)) showPlacedDialog();
  return placement.placed;
};

/** After this time a slow server has either placed the orders or failed. */
const RETRY_DELAY = 60_000;

let checkUnderWay: Promise<PlacedOrder[]> | undefined;
let retryTimer: ReturnType<typeof setTimeout> | undefined;

const scheduleRetry = (): void => {
  clearTimeout(retryTimer);
  retryTimer = setTimeout(() => void resumePlacing().catch(() => undefined), RETRY_DELAY);
};

/**
 * Shows the buyer the outcome of orders whose answer was lost, and returns those that were placed. Fails while the
 * outcome is unknown, and then checks again later.
 */
export const resumePlacing = (): Promise<PlacedOrder[]> => {
  checkUnderWay ??= reportLastPlacement()
    .then((placed) => {
      // By then, other orders may be on their way, whose page still waits for them.
      clearTimeout(retryTimer);
      return placed;
    })
    .catch((error: unknown) => {
      if (error instanceof OutcomeUnknown) scheduleRetry();
      throw error;
    })
    .finally(() => {
      checkUnderWay = undefined;
    });
  return checkUnderWay;
};
