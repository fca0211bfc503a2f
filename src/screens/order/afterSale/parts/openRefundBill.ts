import { Toast } from '../../../../components/overlay/Toast';
import { ApiClient } from '../../../../framework/api/ApiClient';
import type { BillItem } from '../../../../framework/api/records/wallet';
import { currentPage } from '../../../../framework/navigation/Page';
import { toastFailure } from '../../../../utils/common/toastFailure';
import { getBusinessMap } from '../../../../utils/order/getBusinessMap';

interface RefundPayment {
  id: string;
  /** Names the refund in the request for its bill. */
  lockId: string;
  tradeIds: readonly string[];
}

const findBill = async ({ lockId, tradeIds }: RefundPayment): Promise<BillItem | undefined> => {
  for (const tradeID of tradeIds) {
    const { data } = await ApiClient.pay.getBills({ tradeID, sourceRequestIDS: [String(lockId)] });
    if (data.items[0]) return data.items[0];
  }
  return undefined;
};

/** Opens the bill with which a refund or return was paid back. */
export const openRefundBill = async (payment: RefundPayment): Promise<void> => {
  if (payment.tradeIds.length === 0) return Toast.info('请联系客服');
  const page = currentPage();
  Toast.loading('加载中', 10);
  try {
    const [bill, names] = await Promise.all([findBill(payment), getBusinessMap()]);
    if (!bill) return Toast.info(`查询不到相关记录 ${payment.id}`);
    Toast.hide();
    const { businessMap, typeMap } = names;
    return void page.to('ROUTES_BILL_DETAIL', { bill, businessMap, typeMap });
  } catch (error) {
    return toastFailure(error, '获取账单信息失败');
  }
};
