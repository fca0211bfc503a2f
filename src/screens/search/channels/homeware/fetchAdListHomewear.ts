import { ApiClient } from '@/framework/api/ApiClient';
import type { GoodsRow } from '@/framework/api/records/goods';
import { getShuffleList } from '@/utils/common/getShuffleList';
import { HomeWareCateInfo, homewareMarkets } from './HomewareGoods';

/** A stall with some of its goods. */
export interface HomewareShopAdvert {
  shopId: number;
  shopName: string;
  goods: readonly { gid: number; title: string; cover: string; price: GoodsRow['item_price_pifa'] }[];
}

const CACHE = { maxCacheTimes: 3, expire: 300 };
const MAX_STALLS = 100;
const GOODS_PER_STALL = 10;

const load = async (zdid: number): Promise<HomewareShopAdvert[]> => {
  const [categories, marketIds] = await Promise.all([
    ApiClient.market.getMarketCategory({ siteID: zdid }),
    homewareMarkets(zdid),
  ]);
  const category = categories.data.items.find(({ cid }) => Number(cid) === HomeWareCateInfo.cid);
  if (!category?.last_level_cids) return [];
  const mainSellers = category.last_level_cids.split(',');
  const asked = { page: 1, pageSize: MAX_STALLS, is_flagship: 1, mainSellers, zdid, marketIds } as const;
  const stalls = await ApiClient.shop_data.getShopList(asked, { cache: CACHE });
  const sids = stalls.data.items.map(({ sid }) => sid);
  if (sids.length === 0) return [];
  const { data } = await ApiClient.user.getShopPartOfGoods({
    siteId: zdid,
    customOrder: [
      { asc: false, field: 'item_extend.recommend' },
      { asc: false, field: 'item_created' },
    ],
    limit: GOODS_PER_STALL,
    shopIDs: sids,
    piFaPriceLt: 666,
    piFaPriceGt: 1,
  });
  const adverts = data.items.flatMap(({ sid, items }): HomewareShopAdvert[] =>
    items.length > 0
      ? [
          {
            shopId: sid,
            shopName: items[0]?.shop_name ?? '',
            goods: getShuffleList(
              items.map(({ gid, item_title, item_pic_url, item_price_pifa }) => ({
                gid,
                title: item_title,
                cover: item_pic_url,
                price: item_price_pifa,
              })),
            ),
          },
        ]
      : [],
  );
  return getShuffleList(adverts);
};

/** The flagship stalls of the channel, in random order, so that each gets its turn; empty after a failure. */
export const fetchAdListHomewear = (zdid: number): Promise<HomewareShopAdvert[]> =>
  load(zdid).catch((error: unknown) => {
    console.log('家居服档口未读取', error);
    return [];
  });
