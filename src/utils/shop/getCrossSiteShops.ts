import { ApiClient } from '@/framework/api/ApiClient';

const CACHE = { maxCacheTimes: 3, expire: 86_400 };

/** The ids of the stalls of other sites that also sell on this one. */
export const getCrossSiteShops = async ({ zdid }: { zdid?: number }): Promise<number[]> => {
  const site_id = Number(zdid);
  if (!site_id) return [];
  try {
    const { data } = await ApiClient.item.getCrossSiteShops({ site_id }, { cache: CACHE });
    return data.items;
  } catch (error) {
    console.log('跨站店铺读取失败', error);
    return [];
  }
};
