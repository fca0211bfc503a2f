import { ApiClient } from '@/framework/api/ApiClient';
import type { ApiCallOptions } from '@/framework/api/ApiCallOptions';
import type { Advert, AdvertQuery } from '@/framework/api/records/advert';
import { supplementShopsCrossSiteInfo } from '../user/supplementShopsCrossSiteInfo';

type Options = ApiCallOptions & {
  /** Marks the adverts of stalls that also sell on other sites. */
  withCrossSiteInfo?: boolean;
};

/** The adverts of one placement; undefined when they can't be loaded. */
export const getMobileAdvert = async (
  params: AdvertQuery,
  { withCrossSiteInfo, ...options }: Options = {},
): Promise<{ items?: (Advert & { is_cross_site?: boolean })[] } | undefined> => {
  try {
    const answer = await ApiClient.promote.getAdverts(params, options);
    const adverts: { items?: Advert[] } = answer?.data ?? {};
    if (!withCrossSiteInfo) return adverts;
    return { ...adverts, items: await supplementShopsCrossSiteInfo(adverts.items ?? [], 'shop_id') };
  } catch (error) {
    console.log('读取广告失败 getMobileAdvert', error);
    return undefined;
  }
};
