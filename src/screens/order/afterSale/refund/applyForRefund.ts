import { ApiClient } from '../../../../framework/api/ApiClient';
import { sendOnce } from '../../../../utils/common/sendOnce';
import { findApplication } from '../parts/findApplication';

type RefundRequest = Parameters<typeof ApiClient.warehouse.applyRefund>[0];

/** Returns the refund of these pieces, also if an earlier request has created it. */
export const applyForRefund = (orderId: string, request: RefundRequest): Promise<{ id: string }> =>
  sendOnce(
    async () => ({ id: (await ApiClient.warehouse.applyRefund(request)).data.id }),
    () => findApplication(orderId, request.detailIDs),
    `apply refund ${request.detailIDs.join()}`,
  )();
