import { ApiClient } from '../../../../framework/api/ApiClient';
import type { Advert } from '../../../../framework/api/records/advert';
import type { GoodsRow } from '../../../../framework/api/records/goods';
import { getMobileAdvert } from '../../../../utils/advert/getMobileAdvert';
import { measureBanner } from './bannerRatios';

const ALL = 999;
const CACHE = { maxCacheTimes: 3, expire: 300 };
/** Stalls of the top level see only their like beside their goods. */
const TOP_LEVEL = 4;

/** With the banner measured: a place of the wrong height would make the page jump. */
export const fetchBannerAdvert = async (zdid: number): Promise<Advert[]> => {
  const query = { title: 'activity-banner', site_id: String(zdid), page_type: 'app', pageSize: ALL } as const;
  const adverts = (zdid && (await getMobileAdvert(query, { cache: CACHE }))?.items) || [];
  if (adverts[0]?.status) await measureBanner(adverts[0].resource_url);
  return adverts;
};

/** Goods of the same kind that other stalls pay to show here. */
export const fetchTrainAdvert = async (gid: number, vipLevel?: number): Promise<GoodsRow[]> => {
  const query = { gid: String(gid), limit: '4', ...(Number(vipLevel) === TOP_LEVEL && { vipLevel: '4' as const }) };
  try {
    const { data } = await ApiClient.promote.getTrainAdsForGoods(query, { cache: CACHE });
    return data?.items ?? [];
  } catch (error) {
    console.log('读取广告失败', error);
    return [];
  }
};
