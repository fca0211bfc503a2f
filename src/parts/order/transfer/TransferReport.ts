import { ApiClient } from '../../../framework/api/ApiClient';
import type { OfflineChargeRecord } from '../../../framework/api/records/wallet';

/** Verified, or waiting for it. */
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

/** Tells the platform of one transfer. After a lost answer it looks first whether the platform knows already. */
export class TransferReport {
  private id?: string;
  private hasFailed = false;

  async send(record: OfflineChargeRecord): Promise<void> {
    if (this.hasFailed && (await fetchReported(record.outAccount)).length > 0) return;
    this.hasFailed = true;
    this.id ??= (await ApiClient.payext.createChargeOffline(record)).data.id;
    await ApiClient.payext.payCharge({ id: this.id, client: 'app' });
  }
}
