import { ApiClient } from '@/framework/api/ApiClient';
import type { GoodsRow } from '@/framework/api/records/goods';
import type { ShopDetail } from '@/utils/shop/ShopDetail';

const CACHE = { maxCacheTimes: 3, expire: 300 };
/** Goods of top-level stalls show only adverts of other top-level stalls. */
const TOP_LEVEL = 4;

export const isTopLevel = ({ vip_level }: ShopDetail): boolean => Number(vip_level) === TOP_LEVEL;

/** Goods of the same kind that other stalls pay to show here; undefined when they can't be loaded. */
export const fetchTrainAdvert = async (gid: number, isForTopLevel?: boolean): Promise<GoodsRow[] | undefined> => {
  const query = { gid, limit: '4', ...(isForTopLevel && { vipLevel: '4' as const }) };
  try {
    const { data } = await ApiClient.promote.getTrainAdsForGoods(query, { cache: CACHE });
    return data.items;
  } catch (error) {
    console.log('读取广告失败', error);
    return undefined;
  }
};
