import { ApiClient } from '@/framework/api/ApiClient';
import { sendOnce } from '@/utils/pending/sendOnce';
import { APPLY_TYPE } from '@/utils/order/orderStatus';
import { findApplication, OTHER_EXISTS } from '../parts/findApplication';

type ReturnRequest = Parameters<typeof ApiClient.warehouse.applyReturn>[0];

/** Returns the return of these pieces, also if an earlier request has created it. */
export const applyForReturn = (orderId: string, request: ReturnRequest): Promise<{ id: string }> =>
  sendOnce({
    name: `apply return ${request.detailIDs.join()}`,
    send: async () => {
      const { id } = (await ApiClient.warehouse.applyReturn(request)).data;
      if (!id) throw new Error('创建退货单失败，请重试');
      return { id };
    },
    find: async (sent) => {
      const found = await findApplication(APPLY_TYPE.return, orderId, sent.detailIDs);
      const reason = found && (await ApiClient.warehouse.getReturn(found)).data.apply.reason;
      return reason === sent.reason ? found : undefined;
    },
    note: request,
    content: request,
    ifOtherExists: OTHER_EXISTS,
  });
