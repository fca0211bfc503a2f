/*
 * Answers what the signed-in user follows, and gives the rows for stalls and their goods. The
 * lists of followed goods and stalls start from the ids in the order of following, use the general
 * search to find out which of them fit the filters, and return pages of bare ids. Clients can then
 * turn stall ids into rows with getShopsInfo and getShopPartOfGoods.
 */
import type { FollowedShopsQuery } from '@/framework/api/records/follow';
import type { Account } from '../world/accounts';
import { followedIds } from '../world/follows';
import { pageOf } from '../world/paging';
import { searchGoods } from '../world/goods/searchGoods';
import { searchStalls } from '../world/stalls/searchStalls';
import { findStall, type Stall } from '../world/stalls/stalls';
import type { World } from '../world/World';
import { signedIn, type Answers } from './answer';
import { viewerOf } from './viewerOf';
import { goodsRow } from './shapes/goods';
import { stallRow } from './shapes/stall';

/** Sorted by the query, otherwise the latest first. */
const followedStalls = (world: World, user: Account, query: FollowedShopsQuery): Stall[] => {
  // Without shopIDs the set is empty, which the next line takes as no restriction. The ids are
  // turned into numbers because a Set wouldn't match "12" with 12.
  const wanted = new Set(query.shopIDs?.map(Number));
  const sids = followedIds(world, user, 'stalls').filter((sid) => wanted.size === 0 || wanted.has(sid));
  const found = new Set(
    searchStalls(world, {
      zdid: query.siteID,
      keyword: query.keyword,
      categories: query.mainSellers,
      marketIds: query.marketIDs,
      services: query.services,
    }),
  );
  // Walks the followed ids rather than the search result, which keeps the order of following. An
  // id without a stall disappears here.
  const stalls = sids.flatMap((sid) => findStall(world, sid) ?? []).filter((stall) => found.has(stall));
  if (query.sort === 'daifa_desc') return stalls.toSorted((one, other) => other.sold - one.sold);
  if (query.sort !== 'flagship_desc') return stalls;
  // The sort is stable, so within the flagship stalls, and within the others, the order of
  // following remains.
  return stalls.toSorted((one, other) => Number(other.isFlagship) - Number(one.isFlagship));
};

/** What people follow, and the stalls and goods behind the ids. */
export const followed: Answers<'user'> = {
  getMyFavouriteGoodsIds: (world, _params, caller) => ({ items: followedIds(world, signedIn(caller), 'goods') }),
  getMyFavouriteShopsIds: (world, _params, caller) => ({ items: followedIds(world, signedIn(caller), 'stalls') }),

  getMyFavouriteGoods: (world, query, caller) => {
    const gids = followedIds(world, signedIn(caller), 'goods');
    // These sorts keep the order of following. "video" is really a filter: it goes to the search
    // as a feature, with "default" as the sort.
    const isUsual = !query.sort || query.sort === 'default' || query.sort === 'video';
    const found = searchGoods(world, {
      gids,
      siteId: query.siteID ? query.siteID : undefined,
      itemStatus: [1, -1],
      keyword: query.keyword,
      marketIds: query.marketIDs?.map(String),
      cateIds: query.cIDs?.map(String),
      piFaPriceGt: query.minPrice,
      piFaPriceLt: query.maxPrice,
      sizes: query.sizes,
      colors: query.colors,
      shopServiceNums: query.services?.map(Number),
      feature: query.sort === 'video' ? ['video'] : [],
      sort: query.sort === 'video' ? 'default' : query.sort,
    }).map(({ gid }) => gid);
    const kept = new Set(found);
    // For a usual sort the search only decides which ids stay: followed 7, 3, 9 and found 3, 7
    // gives 7, 3. For another sort, such as one by price, the order of the search counts.
    return pageOf(isUsual ? gids.filter((gid) => kept.has(gid)) : found, query, (goods_id) => ({ goods_id }));
  },
  getMyFavouriteShops: (world, query, caller) =>
    pageOf(followedStalls(world, signedIn(caller), query), query, ({ sid }) => ({ shop_id: sid })),

  getShopsInfo: (world, { sids }) => ({
    items: sids
      .flatMap((sid) => findStall(world, sid) ?? [])
      .map((stall) => ({ ...stallRow(stall), site_id: stall.zdid })),
  }),
  getShopPartOfGoods: (world, { limit, ...query }, caller) => {
    // One search covers all the stalls, and its result is then divided among them, so the goods of
    // each stall keep the order of the search.
    const goods = searchGoods(world, query, viewerOf(query, caller));
    // The stalls come in the order asked for, a repeated id counting once. The limit applies to
    // each stall separately, and a stall without matching goods is left out.
    return {
      items: [...new Set(query.shopIDs.map(Number))]
        .map((sid) => ({ sid, items: goods.filter(({ stall }) => stall.sid === sid).slice(0, Number(limit)) }))
        .filter(({ items }) => items.length > 0)
        .map(({ sid, items }) => ({ sid, items: items.map((one) => goodsRow(one, 'shop')) })),
    };
  },
};
