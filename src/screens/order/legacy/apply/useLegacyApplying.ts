import { useEffect, useState } from 'react';
import { Toast } from '../../../../components/overlay/Toast';
import type { LegacyRefundAction } from '../../../../framework/api/records/legacyOrder';
import { changes } from '../../../../framework/events/changes';
import { Navigator } from '../../../../framework/navigation/Navigator';
import { toastFailure } from '../../../../utils/common/toastFailure';
import { leaveConfirmation } from '../../afterSale/parts/leaveApplication';
import type { LegacyChoice } from '../routes';
import { LegacyApplying } from './LegacyApplying';

const pages = {
  refund: ['ROUTES_REFUND_CONFIRM_DEPRECATE', 'ROUTES_REFUND_DETAIL_DEPRECATE', '确认退款失败，请重试'],
  return: ['ROUTES_RETURN_CONFIRM_DEPRECATE', 'ROUTES_RETURN_DETAIL_DEPRECATE', '确认退货失败，请重试'],
} as const;

const nothing: LegacyChoice = { orderId: '', goods: [] };

/** The last step before a refund or return of an older order: its sum, and how it is handed in. */
export const useLegacyApplying = (type: LegacyRefundAction['type'], params: LegacyChoice = nothing) => {
  const [choice] = useState(params);
  const [applying] = useState(() => new LegacyApplying(type, choice));
  const [prepared, setPrepared] = useState<Awaited<ReturnType<LegacyApplying['prepare']>>>();
  /** The first answer is on its way. */
  const [isWaiting, setWaiting] = useState(true);
  const [isRefreshing, setRefreshing] = useState(false);
  const { orderId } = choice;

  const refresh = async (): Promise<void> => {
    setRefreshing(true);
    try {
      setPrepared(await applying.prepare());
    } catch (error) {
      toastFailure(error, '获取退款金额失败');
    }
    setRefreshing(false);
  };
  useEffect(() => {
    applying
      .prepare()
      .then(setPrepared, (error: unknown) => toastFailure(error, '获取退款金额失败'))
      .finally(() => setWaiting(false));
  }, [applying]);

  const handIn = async (...wish: Parameters<LegacyApplying['handIn']>): Promise<void> => {
    const [confirmation, detail, failed] = pages[type];
    Toast.loading('正在提交', 10);
    try {
      const { id: missionId } = await applying.handIn(...wish);
      Toast.success('提交成功');
      const isHere = await leaveConfirmation(confirmation);
      if (isHere) Navigator.to(detail, { orderId, missionId });
    } catch (error) {
      toastFailure(error, failed);
    }
    changes.emit('legacyOrders', [orderId]);
  };
  return { choice, ...prepared, isWaiting, isRefreshing, refresh, handIn };
};
