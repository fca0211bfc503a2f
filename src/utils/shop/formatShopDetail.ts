import type { StallCamel } from '@/framework/api/records/stall';
import { withoutNulls } from '../common/withoutNulls';
import { camelNames, type ShopDetail } from './ShopDetail';
import { shownLevel } from './shownLevel';

/** Turns the server's fullest stall record into a `ShopDetail`. */
export const formatShopDetail = (stall?: Partial<StallCamel> & { isCrossSite?: boolean }): ShopDetail => {
  const { vipLevel, extend, kefuInfo, isCrossSite } = stall ?? {};
  const copied = Object.entries(camelNames).map(([name, camelName]) => [name, stall?.[camelName]]);
  const fields: Partial<ShopDetail> = {
    ...(Object.fromEntries(copied) as Partial<ShopDetail>),
    vip_level: shownLevel(vipLevel),
    strength_img_app: extend?.strength_img_app,
    extend: extend && { shop_id: extend.shopId, notice_desc: extend.noticeDesc },
    is_cross_site: isCrossSite,
  };
  return {
    ...withoutNulls(fields),
    kefu_info: { ...kefuInfo },
    shopExtend: extend?.shopExtend ?? {},
  };
};
