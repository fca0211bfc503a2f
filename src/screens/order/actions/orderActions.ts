import { Modal } from '../../../components/overlay/Modal';
import { Toast } from '../../../components/overlay/Toast';
import { ApiClient } from '../../../framework/api/ApiClient';
import type { OrderRecord, PackageRecord } from '../../../framework/api/records/order';
import { changes } from '../../../framework/events/changes';
import { Navigator } from '../../../framework/navigation/Navigator';
import { checkChargeOfflineStatus } from '../../../parts/order/transfer/checkChargeOfflineStatus';
import { showPaymentMethodSelector } from '../../../parts/order/transfer/showPaymentMethodSelector';
import { sendOnce } from '../../../utils/common/sendOnce';
import { toastFailure } from '../../../utils/common/toastFailure';
import { getOrderDetail } from '../../../utils/order/getOrderDetail';
import { checkOrderIsPickBySelf } from '../../../utils/order/orderChecks';
import { updateOrderCount } from '../../../utils/order/orderNavs';
import { getUserPickUpInfo } from '../../../utils/user/getUserPickUpInfo';
import { ORDER_STATUS, PACKAGE_STATUS, POSTAGE_APPLY_STATUS } from '../../../utils/order/orderStatus';

/** Every open screen that shows the order reads it again. */
const tellOrderChanged = (id: string): void => {
  changes.emit('orders', [id]);
  void updateOrderCount();
};

/** The words are asked, what is sent afterwards is shown as running until the server has answered. */
export const ask = (message: string, send: () => Promise<void>): void =>
  Modal.alert('', message, [{ text: '取消' }, { text: '确定', onPress: () => void send() }]);

export const run = async (id: string, send: () => Promise<unknown>, done: string, failed: string): Promise<void> => {
  Toast.loading('加载中', 10);
  try {
    await send();
    Toast.success(done);
  } catch (error) {
    toastFailure(error, failed);
  }
  // Also after a failure: a second phone may have been quicker.
  tellOrderChanged(id);
};

export const cancelOrder = ({ id }: OrderRecord): void => {
  const send = sendOnce<object>(
    () => ApiClient.orderv2.cancelOrder({ id }),
    async () => {
      const order = await getOrderDetail(id);
      return order.status === ORDER_STATUS.activeCancel ? order : undefined;
    },
  );
  ask('您确认要取消该订单？', () => run(id, send, '已取消', '取消订单失败，请重试'));
};

export const confirmReceipt = ({ id }: OrderRecord, pkg: PackageRecord): void => {
  const send = sendOnce<object>(
    () => ApiClient.warehouse.confirmPackage({ id: pkg.id }),
    async () =>
      (await getOrderDetail(id)).pkgs.find((one) => one.id === pkg.id && one.curStatus === PACKAGE_STATUS.success),
  );
  ask('您确定已收到商品？\n确认收货后将不支持退货申请！', () => run(id, send, '确认收货成功', '确认收货失败，请重试'));
};

/** Several trades for one thing do no harm: the server takes the money of one. */
const payTrade = async (create: () => Promise<string>, failed: string, onFinish?: (tradeId: string) => unknown) => {
  Toast.loading('加载中', 10);
  try {
    const tradeId = await create();
    Toast.hide();
    Navigator.to('ROUTES_PAYMENT_CENTER_ENTRY', { tradeId, onFinish: () => onFinish?.(tradeId) });
  } catch (error) {
    toastFailure(error, failed);
  }
};

/** Goods that the buyer fetches are paid by a transfer outside the app. */
const payByTransfer = ({ id: orderId, payment: amount, createTime }: OrderRecord): Promise<void> => {
  const tell = (): void => tellOrderChanged(orderId);
  return checkChargeOfflineStatus({
    orderId,
    onRefresh: tell,
    onContinue: () => showPaymentMethodSelector({ orderId, amount, createTime, onFinish: tell }),
  });
};

export const payOrder = async (order: OrderRecord): Promise<void> => {
  if (checkOrderIsPickBySelf(order) && !(await getUserPickUpInfo())?.isOnlySelfPickUpOrder) return payByTransfer(order);
  return payTrade(async () => {
    const { data } = await ApiClient.orderv2.createOrderTrade({ orderIDs: [order.id], client: 'app', returnURL: '' });
    return data.payID;
  }, '创建订单支付交易失败');
};

const finishDifference = async (orderId: string, tradeID: string): Promise<void> => {
  try {
    await ApiClient.warehouse.finishPostageTrade({ tradeID });
  } catch (error) {
    toastFailure(error, '完成运费差价支付失败');
  }
  tellOrderChanged(orderId);
};

/** Pays one demand for more postage, the first that can be paid. */
export const payDifference = async (order: OrderRecord, pkgs = order.pkgs): Promise<void> => {
  const owing = pkgs.filter(({ waitPayFee }) => waitPayFee > 0);
  const ready = owing.find(({ postageApplyStatus }) => postageApplyStatus === POSTAGE_APPLY_STATUS.confirm);
  if (ready) {
    return payTrade(
      async () => {
        const { data } = await ApiClient.warehouse.createPostageTrade({
          businessID: ready.postageApplyID,
          returnURL: '',
          clientType: 'app',
          description: '运费差价',
        });
        return data.tradeID;
      },
      '创建运费差价支付交易失败',
      (tradeId) => finishDifference(order.id, tradeId),
    );
  }
  const isWaiting = owing.some(({ postageApplyStatus }) => postageApplyStatus === POSTAGE_APPLY_STATUS.wait);
  if (isWaiting) return Modal.alert('支付提醒', '请联系代发确认差价金额再进行支付', [{ text: '确认' }]);
  return Toast.info('已支付或取消');
};

export const openTracks = ({ id: orderId, pkgs }: OrderRecord): void => {
  const [only, ...others] = pkgs;
  if (!only) return Toast.info('包裹为空');
  if (others.length > 0) return Navigator.to('ROUTES_ORDER_EXPRESS_LIST', { orderId });
  return Navigator.to('ROUTES_ORDER_EXPRESS_DETAIL', { orderId, pkgId: only.id });
};

export const openRefund = ({ id: orderId }: OrderRecord, pkg?: PackageRecord): void => {
  if (pkg) Navigator.to('ROUTES_REFUND_GOODS_SELECT', { type: 'apply', orderId, packageId: pkg.id });
};
