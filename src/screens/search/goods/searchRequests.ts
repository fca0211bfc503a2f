import { ApiClient } from '@/framework/api/ApiClient';
import type { GoodsRow } from '@/framework/api/records/goods';
import type { GoodsIndexQuery } from '@/framework/api/records/goodsSearch';
import { getAppConfig } from '@/framework/config/appConfig';
import { fetchSiteGoods, toIndexQuery } from '@/utils/search/goodsIndex';
import { toSearchParams, type GoodsChoice } from './goodsChoice';

const PAGE_SIZE = 20;

/** Where the next page of a mixed list continues in each of its two sources. */
export interface Cursors {
  popularitySearchAfter?: string;
  regularSearchAfter?: string;
}

/** A page of what was searched for, without adverts. */
export interface SearchPage {
  rows: readonly GoodsRow[];
  cursors?: Cursors;
}

/** The query that all parts of the result share. */
export const toQuery = (choice: GoodsChoice, page: number): Promise<GoodsIndexQuery> =>
  toIndexQuery({ ...toSearchParams(choice), page, page_size: PAGE_SIZE });

const fetchMixed = async (search: GoodsIndexQuery, cursors?: Cursors): Promise<SearchPage> => {
  const { data } = await ApiClient.item.getWaterfallFlowList({ ...cursors, search });
  const { popularity, regular } = data;
  return {
    rows: [...popularity.items, ...regular.items],
    cursors: { popularitySearchAfter: popularity.lastID, regularSearchAfter: regular.lastID },
  };
};

/** Some sites mix popular goods with all others, unless the buyer has chosen a sort order. */
export const fetchFound = async (query: GoodsIndexQuery, cursors?: Cursors): Promise<SearchPage> => {
  const { randomlyPagingSites = [] } = await getAppConfig();
  const isMixed = query.sort === 'default' && randomlyPagingSites.includes(Number(query.siteId));
  return isMixed ? fetchMixed(query, cursors) : { rows: (await fetchSiteGoods(query)).items };
};
