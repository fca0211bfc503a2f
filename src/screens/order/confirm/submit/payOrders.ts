import { ApiClient } from '../../../../framework/api/ApiClient';
import { changes } from '../../../../framework/events/changes';
import { Navigator } from '../../../../framework/navigation/Navigator';
import { retryOnNetworkError } from '../../../../utils/common/retryOnNetworkError';
import type { PlacedOrder } from '../../../../utils/order/placing/findPlaced';

/** Creates one payment for all orders. A second one does no harm: only one of them gets paid. */
export const createTrade = async (orders: readonly PlacedOrder[]): Promise<string> => {
  const orderIDs = orders.map(({ orderId }) => orderId);
  const { data } = await retryOnNetworkError(() =>
    ApiClient.orderv2.createOrderTrade({ orderIDs, client: 'app', returnURL: '' }),
  );
  return data.payID;
};

/** Each order has its own transfer: the remark of the transfer identifies the order. */
export const payByTransfer = async (orders: readonly PlacedOrder[]): Promise<void> => {
  const { showPaymentMethodSelector } = await import('../../../../parts/order/transfer/showPaymentMethodSelector');
  for (const { orderId } of orders) {
    const { data } = await retryOnNetworkError(() => ApiClient.orderv2.getOrder({ id: orderId, platform: 'app' }));
    let isReported = false;
    await showPaymentMethodSelector({
      orderId,
      amount: data.payment,
      createTime: data.createTime,
      onFinish: () => {
        isReported = true;
        changes.emit('orders', []);
      },
    });
    if (!isReported) break;
  }
  const [first] = orders;
  if (first) Navigator.replace('ROUTES_ORDER_DETAIL', { orderId: first.orderId, defaultFocusPackageIndex: -1 });
};
