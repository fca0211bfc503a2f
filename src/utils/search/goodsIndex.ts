import { ApiClient } from '@/framework/api/ApiClient';
import type { GoodsRow } from '@/framework/api/records/goods';
import type { GoodsIndexQuery, GoodsSearchParams } from '@/framework/api/records/goodsSearch';
import type { Page } from '@/framework/api/records/paging';
import { getCrossSiteShops } from '../shop/getCrossSiteShops';
import { getBlockShopSids } from '../user/blockShops';
import { machiningParams } from './machiningParams';

const FLAGSHIP_ROWS = 8;

/** The query for goods on sale, without the stalls that the user has blocked. */
export const toIndexQuery = async (params: GoodsSearchParams): Promise<GoodsIndexQuery> => {
  const blocked = await getBlockShopSids();
  return { ...machiningParams(params), itemStatus: [1], ...(blocked.length > 0 && { notSids: blocked }) };
};

/** Includes the stalls of other sites that also sell on this one. */
export const fetchSiteGoods = async ({ isMerge, ...query }: GoodsIndexQuery): Promise<Page<GoodsRow>> => {
  const guests = await getCrossSiteShops({ zdid: query.siteId });
  const { data } = await ApiClient.item.getEsItemList({
    ...query,
    ...(isMerge && { filterIsMergeIn: [0] }),
    ...(guests.length > 0 && { filterBoolShould: { shopIDs: guests } }),
  });
  return data;
};

export const withFeature = (feature: string, { feature: others = [] }: GoodsIndexQuery): string[] => [
  ...new Set([feature, ...others]),
];

/** One goods from each of several flagship stalls. */
export const fetchFlagshipSample = async (query: GoodsIndexQuery): Promise<GoodsRow[]> => {
  const { data } = await ApiClient.item.getEsItemGroupList({
    ...query,
    feature: withFeature('flagship', query),
    pageSize: FLAGSHIP_ROWS,
    isFail: 0,
  });
  return data.items;
};
