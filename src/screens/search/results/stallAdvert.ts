import type { ShopDetail } from '@/utils/shop/ShopDetail';
import { getMobileAdvert } from '@/utils/advert/getMobileAdvert';
import { checkShopFollowFromApi } from '@/utils/shop/checkShopFollowFromApi';
import { fetchShopDetail } from '@/utils/shop/getShopDetailCommon';

export interface StallAdvert {
  /** The keyword that the advert was booked for. */
  keyword: string;
  stall: ShopDetail;
  spm?: string;
}

/** The stall that advertises for a keyword. */
export const fetchStallAdvert = async (keyword: string, site: number): Promise<StallAdvert | undefined> => {
  const adverts = await getMobileAdvert({ title: 'TS', site_id: site, pageSize: 999 });
  const advert = adverts?.items?.find(({ keywords }) => keywords && keywords === keyword);
  if (!advert) return undefined;
  try {
    const [stall] = await Promise.all([
      fetchShopDetail({ sid: advert.shop_id, zdid: advert.site_id }, true),
      checkShopFollowFromApi(advert.shop_id),
    ]);
    return { keyword, stall, spm: advert.spm };
  } catch (error) {
    console.log('推广档口未读取', error);
    return undefined;
  }
};
