import { Image } from 'react-native';
import { normalizeUrl } from '@/platform/http/normalizeUrl';
import type { Advert } from '@/framework/api/records/advert';
import { getMobileAdvert } from '@/utils/advert/getMobileAdvert';

const ALL = 999;
const CACHE = { maxCacheTimes: 3, expire: 300 };

/** The last loaded banners, by site. */
const banners = new Map<number, Advert[]>();
const ratios = new Map<string, number>();

/** Banners that a page can show from its first paint on; later they would move the price. */
export const cachedBanners = (zdid: number): Advert[] | undefined => banners.get(zdid);

/** Width by height of a banner that has been measured. */
export const bannerRatio = (address = ''): number | undefined => ratios.get(address);

/** Once per run of the app. Never rejects: without its size the banner isn't shown. */
const measureBanner = async (address: string): Promise<void> => {
  if (ratios.has(address)) return;
  await new Promise<void>((resolve) => {
    const onSize = (width: number, height: number): void => {
      if (height > 0) ratios.set(address, width / height);
      resolve();
    };
    Image.getSize(normalizeUrl(address), onSize, () => resolve());
  });
};

/** Measures the banner, too: with a wrong height the page would jump. */
export const fetchBanners = async (zdid: number): Promise<Advert[]> => {
  const query = { title: 'activity-banner', site_id: zdid, page_type: 'app', pageSize: ALL } as const;
  const answer = zdid ? await getMobileAdvert(query, { cache: CACHE }) : undefined;
  const adverts = answer?.items ?? [];
  const [first] = adverts;
  if (first?.status && first.resource_url) await measureBanner(first.resource_url);
  if (answer) banners.set(zdid, adverts);
  return adverts;
};
