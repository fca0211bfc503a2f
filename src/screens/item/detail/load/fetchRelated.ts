import type { Advert } from '@/framework/api/records/advert';
import type { GoodsRow, ItemSku } from '@/framework/api/records/goods';
import { getItemSku } from '@/utils/item/getItemSku';
import type { GoodsPage } from '../GoodsPage';
import { fetchBanners } from './banners';
import { fetchDiskInfo } from './fetchDiskInfo';
import type { GoodsInfo } from './fetchItemInfo';
import { fetchDiscounts } from './fetchDiscounts';
import { fetchServiceBar } from './fetchServiceBar';
import { fetchGoodsStatus, type GoodsStatus } from './fetchGoodsStatus';
import { fetchTrainAdvert } from './fetchTrainAdvert';

export interface Related {
  sku: Promise<{ sku?: ItemSku; error?: unknown }>;
  status: Promise<GoodsStatus>;
  banners: Promise<Advert[]>;
  adTrains: Promise<GoodsRow[] | undefined>;
  updates: Promise<Partial<GoodsPage>>[];
}

/**
 * Starts all requests that only need the goods' record while the stall is still loading, because each round trip counts
 * on a slow network. Phones send only a few requests at a time, so the most important come first. None of the promises
 * rejects.
 */
export const fetchRelated = (info: GoodsInfo, shouldReportFailure: () => boolean): Related => ({
  sku: getItemSku(info.gid_unique).then(
    (sku) => ({ sku }),
    (error: unknown) => ({ error }),
  ),
  status: fetchGoodsStatus(info),
  updates: [
    fetchDiscounts(info, shouldReportFailure),
    fetchServiceBar(info.shop_service_num, Boolean(info.is_real_shot)).then((serviceItems) => ({ serviceItems })),
    fetchDiskInfo(info).then((cloudDiskInfo) => ({ cloudDiskInfo })),
  ],
  adTrains: fetchTrainAdvert(info.gid),
  banners: fetchBanners(info.zdid),
});
