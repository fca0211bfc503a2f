import { Image } from 'react-native';
import { normalizeUrl } from '../../../../platform/http/normalizeUrl';
import type { Advert } from '../../../../framework/api/records/advert';
import { getMobileAdvert } from '../../../../utils/advert/getMobileAdvert';

const ALL = 999;
const CACHE = { maxCacheTimes: 3, expire: 300 };

/** By site, as they were when it was last asked. */
const banners = new Map<number, Advert[]>();
const ratios = new Map<string, number>();

/** What the pages of a site's goods show from their first picture on: later it would push the price away. */
export const cachedBanners = (zdid: number): Advert[] | undefined => banners.get(zdid);

/** Width by height of a banner that has been measured. */
export const bannerRatio = (address = ''): number | undefined => ratios.get(address);

/** Once in a run of the app. Never fails: a picture that can't be had stays unknown. */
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

/** With the banner measured: a place of the wrong height would make the page jump. */
export const fetchBanners = async (zdid: number): Promise<Advert[]> => {
  const query = { title: 'activity-banner', site_id: zdid, page_type: 'app', pageSize: ALL } as const;
  const answer = zdid ? await getMobileAdvert(query, { cache: CACHE }) : undefined;
  const adverts = answer?.items ?? [];
  const [first] = adverts;
  if (first?.status && first.resource_url) await measureBanner(first.resource_url);
  if (answer) banners.set(zdid, adverts);
  return adverts;
};
