/*
 * Answers the calls that list goods, and smaller ones about categories, materials, recommendations
 * and stalls that also sell elsewhere. A paged list starts with searchGoods, is narrowed or
 * reordered as a whole, and then goes to pageOf with a callback that turns goods into rows.
 * Filtering after paging instead would leave pages short. getItemList takes another path: it looks
 * its ids up directly, without search or paging.
 */
import { EGoodsTag } from '@/framework/config/enums/goods';
import type { GoodsIndexQuery } from '@/framework/api/records/goodsSearch';
import type { Account } from '../../world/accounts';
import { findGoods, type Goods } from '../../world/goods/goods';
import { materials, materialsOf, weightOf } from '../../world/goods/materials';
import { pageOf } from '../../world/paging';
import { searchGoods } from '../../world/goods/searchGoods';
import { seedOf, shuffle } from '../../world/shuffle';
import { crossSiteStalls, findStall, type Stall } from '../../world/stalls/stalls';
import { waterfall } from '../../world/goods/waterfall';
import type { World } from '../../world/World';
import type { Answers } from '../answer';
import { viewerOf } from '../viewerOf';
import { goodsRow } from '../shapes/goods';

const found = (world: World, query: GoodsIndexQuery, device: string, user?: Account): Goods[] => {
  const goods = searchGoods(world, query, user);
  if (!query.isRandom) return goods;
  // The page stays out of the seed's text and goes to seedOf separately. A missing page counts as
  // 1, so both ways of asking for the first page shuffle alike, while another device or filter
  // changes the text.
  const { page = 1, ...list } = query;
  return shuffle(world, goods, seedOf(world, `${device} ${JSON.stringify(list)}`, page), ({ gid }) => gid);
};

/** The best goods of each stall. */
const onePerStall = (goods: Goods[]): Goods[] => {
  const stalls = new Set<Stall>();
  // Set.add returns the set, which is truthy, so the first goods of a stall passes and later ones
  // fail. Goods of stalls A, B, A leave the first two, which makes the incoming order decide which
  // one is best.
  return goods.filter(({ stall }) => !stalls.has(stall) && stalls.add(stall));
};

export const goodsLists: Answers<'item'> = {
  /** Goods by id, including those off the shelf if the query asks for them. */
  getItemList: (world, { gids, gidArr, isSoftDelete, itemStatus = [1] }) => ({
    items: (gids ?? gidArr ?? [])
      .flatMap((gid) => findGoods(world, gid) ?? [])
      .filter(({ isOnSale }) => isOnSale || isSoftDelete || itemStatus.includes(-1))
      .map((goods) => goodsRow(goods)),
  }),

  getEsItemList: (world, query, caller) =>
    pageOf(found(world, query, caller.device, viewerOf(query, caller)), query, (goods) => goodsRow(goods)),

  getEsItemGroupList: (world, query, caller) =>
    pageOf(onePerStall(searchGoods(world, query, viewerOf(query, caller))), query, (goods) => goodsRow(goods, 'group')),

  getFreeShippingList: (world, query, caller) =>
    pageOf(searchGoods(world, query, viewerOf(query, caller)), query, (goods) => goodsRow(goods, 'postfree')),

  getWaterfallFlowList: (world, { search, popularitySearchAfter, regularSearchAfter }, caller) => {
    const after = { popular: popularitySearchAfter, regular: regularSearchAfter };
    const { popular, regular, pageSize } = waterfall(world, search, after, viewerOf(search, caller));
    const shown = ({ goods, lastID }: typeof popular, spm: string) => ({
      items: goods.map((one) => goodsRow(one, spm)),
      lastID,
      pageSize,
    });
    return { popularity: shown(popular, 'popular'), regular: shown(regular, 'regular') };
  },

  getSupplyChainItemList: (world, { siteID, keyword, order, materialIDs = [], gramWeights = [], ...asked }) => {
    const wanted = materials.filter(({ id }) => materialIDs.map(Number).includes(id)).map(({ name }) => name);
    const query = { siteId: siteID, keyword, sort: order, tags: [EGoodsTag.SUPPLYCHAIN] };
    // An empty list switches its condition off. Within a list one match is enough, but both
    // conditions must hold: two materials and the weight 180 keep goods of either material that
    // weigh 180.
    const goods = searchGoods(world, query).filter(
      (one) =>
        (wanted.length === 0 || materialsOf(one).some(({ name }) => wanted.includes(name))) &&
        (gramWeights.length === 0 || gramWeights.map(Number).includes(weightOf(one))),
    );
    return pageOf(goods, asked, (one) => goodsRow(one, 'supply'));
  },
  getMaterialList: () => ({ items: [...materials] }),

  getEsItemStat: (world, { gids }) => {
    // Unknown ids add nothing here, and the Set below names each category once, in the order first
    // met.
    const cids = gids.flatMap((gid) => findGoods(world, gid)?.category.cid ?? []);
    return { items: [...new Set(cids)].map((item_cid) => ({ item_cid })) };
  },

  // The index counts down from 1000, so the first goods gets 1000, the second 999, and sorting by
  // it in descending order restores the search order.
  getRecommendItems: (world, { shopIDs, tags }) => ({
    items: searchGoods(world, { shopIDs, tags, feature: ['recomme'] }).map((goods, index) => ({
      goodsID: goods.gid,
      shopID: goods.stall.sid,
      sortIndex: 1000 - index,
    })),
  }),

  // Drops unknown stalls as well as those with an empty alsoSoldAt, since both give a falsy
  // length.
  checkCrossSiteShops: (world, { shop_ids }) => ({
    shopIDs: shop_ids.map(Number).filter((sid) => findStall(world, sid)?.alsoSoldAt.length),
  }),
  getCrossSiteShops: (world, { site_id }) => ({
    items: crossSiteStalls(world, site_id ?? 0).map(({ sid }) => sid),
  }),
};
