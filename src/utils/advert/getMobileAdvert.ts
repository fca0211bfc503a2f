import { ApiClient } from '../../framework/api/ApiClient';
import type { ApiCallOptions } from '../../framework/api/ApiCallOptions';
import type { Advert, AdvertQuery } from '../../framework/api/records/advert';

/** The adverts of one placement; nothing when they can't be had. */
export const getMobileAdvert = async (
  params: AdvertQuery,
  options?: ApiCallOptions,
): Promise<{ items?: Advert[] } | undefined> => {
  try {
    const answer = await ApiClient.promote.getAdverts(params, options);
    return answer?.data ?? {};
  } catch (error) {
    console.log('读取广告失败 getMobileAdvert', error);
    return undefined;
  }
};
