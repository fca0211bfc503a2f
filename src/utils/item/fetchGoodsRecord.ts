import { ApiClient } from '@/framework/api/ApiClient';
import type { GoodsDetail } from '@/framework/api/records/goods';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { deviceInfo } from '@/platform/device';

/**
 * The record of a goods. Fails like the call itself: for a goods off the shelf with code 100200 and the record in
 * `data`.
 */
export const fetchGoodsRecord = async (gid: number | string): Promise<GoodsDetail> => {
  const { data } = await ApiClient.item.getItemDetail({
    goodsID: gid,
    terminalID: Store.get(STATEKEYS.UNIQUE_ID) ?? '',
    portal: deviceInfo.os === 'ios' ? '3' : '4',
  });
  return data;
};
