import { useState } from 'react';
import { Toast } from '@/components/overlay/Toast';
import type { LegacyRefundAction } from '@/framework/api/records/legacyOrder';
import { changes } from '@/framework/events/changes';
import { currentPage } from '@/framework/navigation/Page';
import { useResource } from '@/parts/loading/useResource';
import { toastFailure } from '@/utils/common/toastFailure';
import { closeConfirmation } from '@/screens/order/afterSale/parts/finishApplication';
import type { LegacyChoice } from '../routes';
import { LegacyApplicationForm } from './LegacyApplicationForm';

const pages = {
  refund: ['ROUTES_REFUND_DETAIL_DEPRECATE', '确认退款失败，请重试'],
  return: ['ROUTES_RETURN_DETAIL_DEPRECATE', '确认退货失败，请重试'],
} as const;

const emptyChoice: LegacyChoice = { orderId: '', goods: [] };

/** Loads the sum of a refund or return of an older order, and submits it. */
export const useLegacyApplicationForm = (type: LegacyRefundAction['type'], params: LegacyChoice = emptyChoice) => {
  const [choice] = useState(params);
  const [form] = useState(() => new LegacyApplicationForm(type, choice));
  const { value, failure, isRefreshing, refresh } = useResource(form, () => form.load(), {
    failureWords: '获取退款金额失败',
  });
  const { orderId } = choice;

  /** Whether it was submitted. */
  const submitApplication = async (
    ...args: Parameters<LegacyApplicationForm['submitApplication']>
  ): Promise<boolean> => {
    const [detail, failed] = pages[type];
    const confirmation = currentPage();
    let isSubmitted = false;
    Toast.loading('正在提交', 10);
    try {
      const { id: missionId } = await form.submitApplication(...args);
      isSubmitted = true;
      Toast.success('提交成功');
      const below = await closeConfirmation(confirmation);
      below?.to(detail, { orderId, missionId });
    } catch (error) {
      toastFailure(error, failed);
    }
    changes.emit('legacyOrders', [orderId]);
    return isSubmitted;
  };
  /** Only for the first load. */
  const isWaiting = !value && !failure && !isRefreshing;
  return { choice, ...value, isWaiting, isRefreshing, refresh, submitApplication };
};
