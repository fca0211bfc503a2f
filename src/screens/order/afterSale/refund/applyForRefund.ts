import { ApiClient } from '../../../../framework/api/ApiClient';
import { sendOnce } from '../../../../utils/common/sendOnce';
import { findApplication } from '../parts/findApplication';

type Wish = Parameters<typeof ApiClient.warehouse.applyRefund>[0];

/** Answers the refund of these pieces, be it an earlier one. */
export const applyForRefund = (orderId: string, wish: Wish): Promise<{ id: string }> =>
  sendOnce(
    async () => ({ id: (await ApiClient.warehouse.applyRefund(wish)).data.id }),
    () => findApplication(orderId, wish.detailIDs),
    `apply refund ${wish.detailIDs.join()}`,
  )();
