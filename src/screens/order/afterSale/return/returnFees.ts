import { Toast } from '../../../../components/overlay/Toast';
import { ApiClient } from '../../../../framework/api/ApiClient';
import type { ReturnCommission, ReturnVideoFeeRecord } from '../../../../framework/api/records/afterSale';
import { Navigator } from '../../../../framework/navigation/Navigator';
import { retryOnNetworkError } from '../../../../utils/common/retryOnNetworkError';
import { toastFailure } from '../../../../utils/common/toastFailure';
import { RETURN_FEE_STATUS } from '../../../../utils/order/orderStatus';
import { reportPaid } from '../../actions/reportPaid';

const { unpaid } = RETURN_FEE_STATUS;

export const isFeeDue = (fee?: Pick<ReturnCommission | ReturnVideoFeeRecord, 'status' | 'total'>): boolean =>
  fee?.status === unpaid && fee.total > 0;

const origin = { returnURL: '', client: 'app' } as const;

interface FeeKind {
  create: (returnId: string) => Promise<string>;
  /** Reports the payment to the warehouse. */
  finish: (tradeID: string, returnId: string) => Promise<unknown>;
  read: (returnId: string) => Promise<Pick<ReturnCommission | ReturnVideoFeeRecord, 'status'> | undefined>;
  failed: string;
}

export const returnFee: FeeKind = {
  create: async (businessID) =>
    (await ApiClient.warehouse.createReturnFeeTrade({ businessID, ...origin })).data.tradeID,
  finish: (tradeID) => ApiClient.warehouse.finishReturnFeeTrade({ tradeID }),
  read: async (id) => (await ApiClient.warehouse.getReturn({ id })).data.commission,
  failed: '支付退货费失败',
};

export const videoFee: FeeKind = {
  create: async (businessID) =>
    (await ApiClient.warehouse.createReturnVideoFeeTrade({ businessID, ...origin })).data.tradeID,
  finish: async (tradeID, applyID) => {
    const { data } = await ApiClient.warehouse.getReturnVideoFee({ applyID });
    const isPaid = data.status === RETURN_FEE_STATUS.paid || data.status === RETURN_FEE_STATUS.finished;
    return isPaid ? ApiClient.warehouse.finishReturnVideoFeeTrade({ tradeID }) : undefined;
  },
  read: async (applyID) => (await ApiClient.warehouse.getReturnVideoFee({ applyID })).data,
  failed: '支付退货视频费失败',
};

/** Opens the payment centre, which goes back to the return's page. */
export const payReturnFee = async (kind: FeeKind, returnId: string): Promise<void> => {
  const isDue = async (): Promise<boolean> => ((await kind.read(returnId))?.status ?? unpaid) === unpaid;
  Toast.loading('加载中', 10);
  try {
    const tradeId = await kind.create(returnId);
    Toast.hide();
    Navigator.to('ROUTES_PAYMENT_CENTER_ENTRY', {
      tradeId,
      backRoute: 'ROUTES_RETURN_DETAIL',
      backRouteParams: { id: returnId },
      findObstacle: async () => ((await retryOnNetworkError(isDue)) ? undefined : '这笔费用已付款或取消，不用再付款'),
      onFinish: () =>
        reportPaid(
          () => kind.finish(tradeId, returnId),
          async () => !(await isDue()),
        ).catch((error: unknown) => console.log('退货费支付未登记', error)),
    });
  } catch (error) {
    toastFailure(error, kind.failed);
  }
};
