import type { GoodsQuery, GoodsSort } from '@/framework/api/records/goods';
import type { GoodsSearchParams } from '@/framework/api/records/goodsSearch';
import { stringToArray } from '../common/stringToArray';

const PRESELL = 'preSelling';

/** Undefined for an empty list, which the server would read as "none of them". */
const listOf = (value: unknown): string[] | undefined => {
  const list = Array.isArray(value) ? value.map(String) : stringToArray(value);
  return list.length > 0 ? list : undefined;
};

const sortOf = (sort = ''): Pick<GoodsQuery, 'sort' | 'isAvailable'> => {
  if (sort === 'video') return { sort: 'default' };
  if (sort === 'spot') return { sort: 'new_desc', isAvailable: 1 };
  return { sort: (sort || 'default') as GoodsSort };
};

/** The sort option "video" asks for a feature, too. */
const featureOf = ({ sort, feature }: GoodsSearchParams): Pick<GoodsQuery, 'feature' | 'preSelling'> => {
  const sorted = sort === 'video' ? ['video'] : [];
  if (!feature) return sorted.length > 0 ? { feature: sorted } : {};
  const features = Array.isArray(feature) ? feature : stringToArray(feature.replace('recommend', 'recomme'));
  const rest = [...new Set([...sorted, ...features.filter((name) => name !== PRESELL)])];
  return features.includes(PRESELL) ? { feature: rest, preSelling: true } : { feature: rest };
};

const filled = <Query extends object>(query: Query): Query =>
  Object.fromEntries(Object.entries(query).filter(([, value]) => Boolean(value))) as Query;

/** Converts a screen's search parameters into a query of the goods index. */
export const machiningParams = (params: GoodsSearchParams): GoodsQuery => ({
  notItemStatus: [-1, -16, -99, -98],
  notShopIsItemShow: 0,
  isShow: 1,
  ...sortOf(params.sort),
  ...filled({
    siteId: params.site_id,
    keyword: params.keyword,
    page: params.page,
    pageSize: params.page_size,
    sizes: listOf(params.size),
    colors: listOf(params.color),
    // Parts that aren't numbers are sent as they are.
    shopServiceNums: listOf(params.service) && (stringToArray(params.service, 'number') as number[]),
    marketIds: listOf(params.market_ids),
    like: listOf(params.like) as GoodsQuery['like'],
    piFaPriceGt: Number(params.price_egt),
    piFaPriceLt: Number(params.price_elt),
    newCateIds: listOf(params.new_cate_id),
    cateIds: params.cateIds?.length ? params.cateIds : undefined,
    type: params.type,
    lastNewTime: Number(params.new_time_start),
    lastNewTimeLte: Number(params.new_time_end),
    isMerge: Boolean(params.ml),
    gids: listOf(params.gid)?.map(Number),
    sourse_cid: params.sourse_cid,
    sourse_sub_cid: params.sourse_sub_cid,
    notShopVipLevel: params.notShopVipLevel,
    popularitySearchAfter: params.popularitySearchAfter,
    regularSearchAfter: params.regularSearchAfter,
    randomSeed: params.randomSeed,
  }),
  ...featureOf(params),
});
