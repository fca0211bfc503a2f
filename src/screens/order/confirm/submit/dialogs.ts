import { Alert } from '../../../../components/overlay/Alert';
import type { Placement } from '../../../../utils/order/placing/placeOrders';
import { siteName } from '../siteName';

const confirm = (title: string, message: string, confirmText: string, cancelText?: string): Promise<boolean> =>
  new Promise((resolve) =>
    Alert.alert({
      title,
      message,
      cancelText,
      confirmText,
      onCancel: () => resolve(false),
      onConfirm: () => resolve(true),
    }),
  );

/** Names the sites whose goods were not ordered, and why. */
export const showMissingOrders = ({ missing, reasons }: Placement): Promise<boolean> => {
  const hasReasonForEach = missing.length === reasons.length;
  const sites = missing.map((zdid, index) => `${siteName(zdid)}${hasReasonForEach ? `：${reasons[index]}` : ''}`);
  const otherReasons = hasReasonForEach ? [] : reasons;
  return confirm(
    '部分订单没有提交成功',
    [...sites, ...otherReasons, '这些商品还在进货车里，其他订单已提交。'].join('\n'),
    '去支付其他订单',
  );
};

/** True when the buyer wants to check the outcome now. */
export const confirmOutcomeCheck = (): Promise<boolean> =>
  confirm(
    '订单确认中',
    '网络不稳定，暂时查不到订单是否提交成功。请不要重新下单，稍后再查询结果。',
    '查询结果',
    '稍后再查',
  );

/** True when the buyer wants to retry the payment. */
export const confirmPaymentRetry = (): Promise<boolean> =>
  confirm('订单已提交', '付款页面没有打开，订单在“我的订单”里等待付款。', '重新付款', '稍后付款');
