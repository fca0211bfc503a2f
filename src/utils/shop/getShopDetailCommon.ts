import { ApiClient } from '@/framework/api/ApiClient';
import { deviceInfo } from '@/platform/device';
import { toastFailure } from '../common/toastFailure';
import { supplementShopsCrossSiteInfo } from '../user/supplementShopsCrossSiteInfo';
import { formatShopDetail } from './formatShopDetail';
import { getShopExtend } from './getShopExtend';
import type { ShopDetail } from './ShopDetail';

const CACHE = { maxCacheTimes: 10, expire: 600 };

interface StallParams {
  sid?: number;
  /** Loaded when absent. */
  zdid?: number;
}

/** Fails like the call itself. */
export const fetchShopDetail = async (
  { sid, zdid, ...params }: StallParams,
  withCrossSite = false,
): Promise<ShopDetail> => {
  if (!sid) throw new Error('未识别的店铺');
  const site = zdid || (await getShopExtend(sid))?.zdid || 0;
  const { data } = await ApiClient.shop_data.getShopDetail(
    { ...params, sid, zdid: site, platform: deviceInfo.os },
    { cache: CACHE },
  );
  const [stall] =
    withCrossSite && data?.sid ? await supplementShopsCrossSiteInfo([data], 'sid', 'isCrossSite') : [data];
  return formatShopDetail(stall);
};

/** Loads a stall. On a failure, shows the error and returns undefined. */
export const getShopDetailCommon = async (
  stall: StallParams,
  withCrossSite = false,
): Promise<ShopDetail | undefined> => {
  try {
    return await fetchShopDetail(stall, withCrossSite);
  } catch (error) {
    toastFailure(error, '获取店铺信息失败');
    return undefined;
  }
};
