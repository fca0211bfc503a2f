import { ApiClient } from '../../../../framework/api/ApiClient';
import { sendOnce } from '../../../../utils/common/sendOnce';
import { findApplication } from '../parts/findApplication';

type ReturnRequest = Parameters<typeof ApiClient.warehouse.applyReturn>[0];

/** Returns the return of these pieces, also if an earlier request has created it. */
export const applyForReturn = (orderId: string, request: ReturnRequest): Promise<{ id: string }> =>
  sendOnce(
    async () => {
      const { id } = (await ApiClient.warehouse.applyReturn(request)).data;
      if (!id) throw new Error('创建退货单失败，请重试');
      return { id };
    },
    () => findApplication(orderId, request.detailIDs),
    `apply return ${request.detailIDs.join()}`,
  )();
