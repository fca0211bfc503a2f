import { openSheet } from '@/components/overlay/openSheet';
import { Toast } from '@/components/overlay/Toast';
import { currentPage } from '@/framework/navigation/Page';
import type { Fen } from '@/framework/api/records/money';
import type { OfflineChargeRecord } from '@/framework/api/records/wallet';
import { fetchPaymentMethods, type OfflinePaymentMethod } from './paymentMethods';
import { PaymentMethodSheet } from './PaymentMethodSheet';

export interface TransferOptions {
  orderId: string;
  amount: Fen;
  /** When the order was placed, in Unix seconds. */
  createTime?: number;
  paymentMethodList?: readonly OfflinePaymentMethod[];
  /** Called after the buyer has reported the transfer. */
  onFinish?: (record: OfflineChargeRecord) => unknown;
  onCancel?: () => unknown;
  /** Called whenever the sheet closes, for whatever reason. */
  onClose?: () => unknown;
}

const CANCELLED = 'cancelled';

/**
 * Shows how to pay for a pick-up order, by a transfer outside the app. The callbacks run after the sheet has closed.
 */
export const showPaymentMethodSelector = async (options: TransferOptions): Promise<void> => {
  const { orderId, amount, createTime, onFinish, onCancel, onClose } = options;
  const page = currentPage();
  let methods = options.paymentMethodList;
  try {
    methods ??= await fetchPaymentMethods();
  } catch (error) {
    console.log('支付方式读取失败', error);
    return Toast.fail('获取支付方式失败，请重试');
  }
  Toast.hide();
  if (!page.isInSight()) return undefined;
  const given = methods;
  const result = await openSheet<OfflineChargeRecord | typeof CANCELLED>(
    { modalKey: 'PAYMENT_METHOD', label: '选择支付方式' },
    (close) => (
      <PaymentMethodSheet
        {...{ orderId, amount, createTime, methods: given }}
        onCancel={() => close(CANCELLED)}
        onReported={close}
      />
    ),
  );
  if (result === CANCELLED) onCancel?.();
  else if (result) onFinish?.(result);
  onClose?.();
  return undefined;
};
