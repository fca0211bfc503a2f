import { ApiClient } from '@/framework/api/ApiClient';
import type { ShopGoodsRow } from '@/framework/api/records/goodsSearch';
import { getDateBefore } from '../date/moveDate';

/** The newest goods that a stall has listed in the last 30 days. */
export const getNewestGoodsInMonth = async (sid: number): Promise<ShopGoodsRow | undefined> => {
  try {
    const newest = { page: 1, pageSize: 1, sortType: 'newDesc', itemCreateGte: getDateBefore(30) } as const;
    const { data } = await ApiClient.market.getShopGoodsList({ sid, ...newest });
    return data?.goods?.items?.[0];
  } catch (error) {
    console.log('店铺新品读取失败', error);
    return undefined;
  }
};
