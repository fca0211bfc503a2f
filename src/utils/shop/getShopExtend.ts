import { ApiClient } from '@/framework/api/ApiClient';
import type { StallExtend } from '@/framework/api/records/stall';

const CACHE = { maxCacheTimes: 3, expire: 300 };

/** The stall page's base record; it also contains the site of a stall of which only the id is known. */
export const getShopExtend = async (sid: number): Promise<StallExtend | undefined> => {
  const { data } = await ApiClient.market.getShopExtend({ id: sid }, { cache: CACHE });
  return data;
};
