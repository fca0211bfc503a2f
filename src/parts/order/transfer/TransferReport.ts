import { ApiClient } from '../../../framework/api/ApiClient';
import type { OfflineChargeRecord } from '../../../framework/api/records/wallet';
import { sendOnce } from '../../../utils/common/sendOnce';

/** The status codes of transfers that are verified or waiting for it. */
const REPORTED = '2,5';
const ALL = 1000;

export const fetchReported = async (orderId: string) => {
  const { data } = await ApiClient.payext.getChargeList({
    outAccount: orderId,
    statuses: REPORTED,
    page: 1,
    pageSize: ALL,
  });
  return data.items;
};

/** Reports a transfer to the platform only once, however often it is retried. */
export class TransferReport {
  private id?: string;

  send(record: OfflineChargeRecord): Promise<unknown> {
    return sendOnce<unknown>(
      async () => {
        this.id ??= (await ApiClient.payext.createChargeOffline(record)).data.id;
        await ApiClient.payext.payCharge({ id: this.id, client: 'app' });
      },
      async () => (await fetchReported(record.outAccount)).length > 0,
      `report transfer ${record.outAccount}`,
    )();
  }
}
