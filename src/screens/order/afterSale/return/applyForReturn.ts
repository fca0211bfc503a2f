import { ApiClient } from '../../../../framework/api/ApiClient';
import { sendOnce } from '../../../../utils/common/sendOnce';
import { findApplication } from '../parts/findApplication';

type Wish = Parameters<typeof ApiClient.warehouse.applyReturn>[0];

/** Answers the return of these pieces, be it an earlier one. */
export const applyForReturn = (orderId: string, wish: Wish): Promise<{ id: string }> =>
  sendOnce(
    async () => {
      const { id } = (await ApiClient.warehouse.applyReturn(wish)).data;
      if (!id) throw new Error('创建退货单失败，请重试');
      return { id };
    },
    () => findApplication(orderId, wish.detailIDs),
    `apply return ${wish.detailIDs.join()}`,
  )();
