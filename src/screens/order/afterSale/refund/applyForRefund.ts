import { ApiClient } from '@/framework/api/ApiClient';
import { sendOnce } from '@/utils/pending/sendOnce';
import { APPLY_TYPE } from '@/utils/order/orderStatus';
import { findApplication, OTHER_EXISTS } from '../parts/findApplication';

type RefundRequest = Parameters<typeof ApiClient.warehouse.applyRefund>[0];

/** Returns the refund of these pieces, also if an earlier request has created it. */
export const applyForRefund = (orderId: string, request: RefundRequest): Promise<{ id: string }> =>
  sendOnce({
    name: `apply refund ${request.detailIDs.join()}`,
    send: async () => ({ id: (await ApiClient.warehouse.applyRefund(request)).data.id }),
    find: async (sent) => {
      const found = await findApplication(APPLY_TYPE.refund, orderId, sent.detailIDs);
      const reason = found && (await ApiClient.warehouse.getRefund(found)).data.apply.initiateReason;
      return reason === sent.initiateReason ? found : undefined;
    },
    note: request,
    content: request,
    ifOtherExists: OTHER_EXISTS,
  });
