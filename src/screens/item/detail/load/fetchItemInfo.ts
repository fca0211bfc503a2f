import { ApiClient } from '@/framework/api/ApiClient';
import { toRequestError } from '@/framework/api/toRequestError';
import type { GoodsDetail } from '@/framework/api/records/goods';
import { CONSTANTS } from '@/framework/config/constants';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { deviceInfo } from '@/platform/device';
import type { LoadedGoods } from '@/utils/item/LoadedGoods';

export interface Visit {
  /** Where the goods was shown when it was tapped. */
  spm?: string;
  channel?: number | string;
}

/** A goods without its stall. */
export type GoodsInfo = Omit<LoadedGoods, 'shopInfo'>;

/** Undefined if the goods don't exist. Goods off the shelf come in the data of an error response. */
export const fetchItemInfo = async (
  id: number | string,
  { spm = '', channel = '' }: Visit,
): Promise<GoodsInfo | undefined> => {
  try {
    const { code, data } = await ApiClient.item.getItemDetail({
      goodsID: String(id),
      spm,
      channel: String(channel),
      terminalID: Store.get(STATEKEYS.UNIQUE_ID) ?? '',
      portal: deviceInfo.os === 'ios' ? '3' : '4',
      page: 'detail',
    });
    return data?.gid ? { ...data, res_code: code, is_team_open: 1, spm } : undefined;
  } catch (failure) {
    const { code, data } = toRequestError(failure);
    const goods = data as GoodsDetail | undefined;
    if (code === CONSTANTS.GOODS_INVAILED_CODE && goods?.gid) return goods;
    throw failure;
  }
};
