import { ApiClient } from '@/framework/api/ApiClient';
import type { OfflineChargeRecord } from '@/framework/api/records/wallet';
import { sendOnce } from '@/utils/pending/sendOnce';
import { toldRows } from '@/utils/pending/toldRows';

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
  /** The charges that the platform has made, by what they say. */
  private readonly ids = new Map<string, string>();

  send(record: OfflineChargeRecord): Promise<unknown> {
    const content = JSON.stringify(record);
    return sendOnce({
      name: `report transfer ${record.outAccount}`,
      send: async () => {
        const id = this.ids.get(content) ?? (await ApiClient.payext.createChargeOffline(record)).data.id;
        this.ids.set(content, id);
        await ApiClient.payext.payCharge({ id, client: 'app' });
        return true;
      },
      find: async () => toldRows(await fetchReported(record.outAccount)).length > 0,
      content,
      ifOtherExists: '这笔转账已提交过，以当时选的收款方式为准。如需更改，请关闭后再点“付款”，选择“重新支付”',
    });
  }
}
