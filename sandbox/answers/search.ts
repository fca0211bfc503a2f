import type { GoodsSort } from '@/framework/api/records/goods';
import type { GoodsIndexQuery } from '@/framework/api/records/goodsSearch';
import { categoriesUnder } from '../world/goods/categories';
import { hotWords } from '../world/hotWords';
import { pageOf } from '../world/paging';
import { searchGoods } from '../world/goods/searchGoods';
import { searchStalls } from '../world/stalls/searchStalls';
import { suggestGoods } from '../world/goods/suggestGoods';
import { suggestPosts } from '../world/posts/searchPosts';
import { signedIn, type Answers } from './answer';
import { viewerOf } from './viewerOf';
import { goodsRow } from './shapes/goods';

const split = (text = ''): string[] => text.split(',').filter(Boolean);
const numberOf = (text: string | undefined): number | undefined => (text ? Number(text) : undefined);

/** Two of the sort tabs are filters. */
const sorting = (sort: string | undefined): Pick<GoodsIndexQuery, 'sort' | 'isAvailable' | 'feature'> => {
  if (sort === 'video') return { feature: ['video'] };
  return sort === 'spot' ? { sort: 'new_desc', isAvailable: 1 } : { sort: sort as GoodsSort | undefined };
};

const SUGGESTIONS = 10;

export const search: Answers<'search'> = {
  getHotSearchKeys: (world, { site_id }) => hotWords(world, Number(site_id) || 0),

  /** The older goods search, which takes lists as comma-separated strings. */
  getGoodsSearchResult: (world, asked, caller) => {
    const { sort, ...filters } = sorting(asked.sort);
    const features = split(asked.feature?.replace('recommend', 'recomme'));
    const query: GoodsIndexQuery = {
      siteId: Number(asked.site_id),
      type: asked.type as 'daily-new' | undefined,
      keyword: asked.keyword,
      gids: asked.gid ? split(asked.gid)?.map(Number) : undefined,
      cateIds: split(asked.cate_id),
      newCateIds: split(asked.new_cate_id),
      like: split(asked.like) as GoodsIndexQuery['like'],
      colors: split(asked.color),
      sizes: split(asked.size),
      shopServiceNums: split(asked.service).map(Number),
      marketIds: split(asked.market_ids),
      piFaPriceGt: numberOf(asked.price_egt),
      piFaPriceLt: numberOf(asked.price_elt),
      lastNewTime: numberOf(asked.new_time_start),
      lastNewTimeLte: numberOf(asked.new_time_end),
      isMerge: Boolean(asked.ml),
      preSelling: features.includes('preSelling'),
      ...filters,
      sort,
      feature: [...features, ...(filters.feature ?? [])],
    };
    const goods = searchGoods(world, query, viewerOf(query, caller));
    return pageOf(goods, { page: asked.page, pageSize: asked.page_size }, (one) => goodsRow(one, 'search'));
  },

  /** A category and its part come together: the goods lie in both. */
  getGoodsByTitle: (world, { itemTitle, sort, like, cateIds, ...asked }, caller) => {
    const query: GoodsIndexQuery = { ...asked, sort: sort || 'default', like: like as GoodsIndexQuery['like'] };
    const goods = searchGoods(world, query, viewerOf(query, caller));
    return pageOf(
      goods.filter(
        ({ title, category }) => title === itemTitle && cateIds.every((id) => categoriesUnder([id]).has(category)),
      ),
      query,
      (one) => goodsRow(one, 'title'),
    );
  },

  getSearchSuggest: (world, { site_id, type = 'goods', keyword = '', pageSize }, caller) => {
    const words =
      type === 'shop'
        ? searchStalls(world, { zdid: site_id, keyword }).map(({ shopName }) => shopName)
        : type === 'my'
          ? suggestPosts(world, signedIn(caller), keyword)
          : suggestGoods(world, Number(site_id) || 0, keyword);
    return [...new Set(words)].slice(0, Number(pageSize) || SUGGESTIONS).map((word) => ({ keyword: word }));
  },
  getSearchSuggestV3: (world, { shopName, zdid, ...asked }) =>
    pageOf(
      searchStalls(world, { zdid, keyword: shopName }).toSorted((one, other) => other.vipLevel - one.vipLevel),
      asked,
      ({ sid, shopName: name }) => ({ id: sid, shop_name: name }),
    ),
};
