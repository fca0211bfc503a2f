import { Modal } from '@/components/overlay/Modal';
import { Toast } from '@/components/overlay/Toast';
import * as Theme from '@/components/theme/Theme';
import { ApiClient } from '@/framework/api/ApiClient';
import { currentPage } from '@/framework/navigation/Page';
import { friendlyTipsForError } from '@/utils/common/friendlyTipsForError';
import { toastFailure } from '@/utils/common/toastFailure';
import { fetchReported } from './TransferReport';

const VERIFIED = 2;

/** Withdraws the buyer's earlier transfer reports. `onDone` runs only if all could be withdrawn. */
export const cancelPendingCharges = async (ids: readonly string[], onDone?: () => unknown): Promise<void> => {
  try {
    await Promise.all(ids.map((id) => ApiClient.payext.cancelChargeInApproval({ id })));
    await onDone?.();
  } catch (error) {
    toastFailure(error, '重新支付失败，请重试');
  }
};

interface Options {
  orderId: string;
  /** Called when the order can be paid. */
  onContinue: () => unknown;
  /** Called when the order may have changed. */
  onRefresh?: () => unknown;
}

/** Prevents a second payment while a transfer is being verified. Buyers who haven't made the transfer can pay again. */
export const checkChargeOfflineStatus = async ({ orderId, onContinue, onRefresh }: Options): Promise<void> => {
  const page = currentPage();
  try {
    const charges = await fetchReported(orderId);
    if (charges.length === 0 && page.isInSight()) {
      await onContinue();
      return undefined;
    }
    Toast.hide();
    if (!page.isInSight()) return undefined;
    if (charges.some(({ status }) => status === VERIFIED)) {
      const buttons = [{ text: '知道了', style: { color: Theme.color_theme } }];
      return Modal.alert('提示', '您的转账财务已核实，订单将自动完成支付。', buttons, undefined, () => onRefresh?.());
    }
    const payAgain = async (): Promise<void> => {
      onRefresh?.();
      Toast.loading('加载中', 10);
      await cancelPendingCharges(
        charges.map(({ id }) => id),
        onContinue,
      );
    };
    return Modal.alert('提示', '如您已完成转账，请等待财务核实并完成订单支付；否则可点击重新支付按钮进行支付。', [
      { text: '取消' },
      { text: '重新支付', onPress: payAgain },
    ]);
  } catch (error) {
    friendlyTipsForError(error, '订单支付状态获取失败', true);
    return undefined;
  }
};
