import { Toast } from '../../../../components/overlay/Toast';
import { ApiClient } from '../../../../framework/api/ApiClient';
import { changes } from '../../../../framework/events/changes';
import type { Page } from '../../../../framework/navigation/Page';
import { retryOnNetworkError } from '../../../../utils/common/retryOnNetworkError';
import type { PlacedOrder } from '../../../../utils/order/placing/findPlaced';
import { showPlacedDialog } from '../../../../utils/order/placing/resumePlacing';

/** Creates one payment for all orders. A second one does no harm: only one of them gets paid. */
export const createTrade = async (orders: readonly PlacedOrder[]): Promise<string> => {
  const orderIDs = orders.map(({ orderId }) => orderId);
  const { data } = await retryOnNetworkError(() =>
    ApiClient.orderv2.createOrderTrade({ orderIDs, client: 'app', returnURL: '' }),
  );
  return data.payID;
};

/** Each order has its own transfer: the remark of the transfer identifies the order. */
export const payByTransfer = async (placed: readonly PlacedOrder[], page: Page): Promise<void> => {
  const { showPaymentMethodSelector } = await import('../../../../parts/order/transfer/showPaymentMethodSelector');
  const read = ({ orderId: id }: PlacedOrder) =>
    retryOnNetworkError(() => ApiClient.orderv2.getOrder({ id, platform: 'app' }));
  const orders = await Promise.all(placed.map(read));
  Toast.hide();
  for (const { data } of orders) {
    if (!page.isInSight()) break;
    let isReported = false;
    await showPaymentMethodSelector({
      orderId: data.id,
      amount: data.payment,
      createTime: data.createTime,
      onFinish: () => {
        isReported = true;
        changes.emit('orders', []);
      },
    });
    if (!isReported) break;
  }
  const orderId = placed[0]?.orderId ?? '';
  if (!page.replace('ROUTES_ORDER_DETAIL', { orderId, defaultFocusPackageIndex: -1 })) showPlacedDialog();
};
