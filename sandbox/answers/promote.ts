import type { GoodsQuery } from '@/framework/api/records/goods';
import { advertsAt, topicsOf } from '../world/adverts';
import { findGoods } from '../world/goods/goods';
import { notices } from '../world/notices';
import { pageOf } from '../world/paging';
import { searchGoods } from '../world/goods/searchGoods';
import { nextSeed, shuffle } from '../world/shuffle';
import { recommendedCategoriesOf } from '../world/stalls/specialities';
import type { World } from '../world/World';
import type { Answers, Caller } from './answer';
import { viewerOf } from './viewerOf';
import { goodsRow } from './shapes/goods';

const ALL = 1000;

/** Goods that stalls pay to promote, in a random order that depends only on the seed. */
const trainAdverts = (world: World, { randomSeed, ...query }: GoodsQuery, caller: Caller) => {
  const seed = randomSeed || String(nextSeed(world));
  const goods = searchGoods(world, query, viewerOf(query, caller)).filter(({ stall }) => stall.vipLevel > 1);
  const shuffled = shuffle(world, goods, seed, ({ gid }) => gid);
  return { ...pageOf(shuffled, query, (one) => goodsRow(one, 'train')), randomSeed: seed };
};

export const promote: Answers<'promote'> = {
  getAdverts: (world, { title, site_id, itemcat_id, ...asked }) =>
    pageOf(advertsAt(world, title, site_id, itemcat_id), { pageSize: ALL, ...asked }, (advert) => advert),

  getSpecialTopic: (world, { zdid, page, size }) =>
    pageOf(topicsOf(world, Number(zdid) || 0), { page, pageSize: size }, (topic) => topic),

  /** Returns other categories at each call. */
  getLikeCategories: (world, { siteID, limit }) => {
    const hot = shuffle(world, recommendedCategoriesOf(Number(siteID)), nextSeed(world), ({ id }) => id);
    const half = Math.ceil((Number(limit) || 10) / 2);
    return {
      catArr: hot.slice(0, half).map(({ cid, name, top }) => ({ parentCid: top.cid, cid, name })),
      classifyArr: hot
        .slice(half, 2 * half)
        .map(({ id, cid, name, top }) => ({ pid: top.id, classifyId: id, cid, displayName: name })),
    };
  },

  getPageConfig: () => ({ defaultTab: { app: 'advert' } }),

  getPromoteNotice: (world, { siteID }) => {
    const { campaign } = notices(world);
    return campaign ? { ...campaign, siteID: Number(siteID) } : {};
  },

  /** The same kind of goods from other stalls. */
  getTrainAdsForGoods: (world, { gid, limit, vipLevel }) => {
    const goods = findGoods(world, gid);
    if (!goods) return { items: [] };
    const { category, stall } = goods;
    const others = searchGoods(world, { siteId: stall.zdid, cateIds: [String(category.cid)] }).filter(
      (other) => other.stall !== stall && (!vipLevel || other.stall.vipLevel === Number(vipLevel)),
    );
    return { items: others.slice(0, Number(limit) || 4).map((other) => goodsRow(other, 'detail')) };
  },
  getTrainAdsForSks: trainAdverts,
  getTrainAdsForNews: trainAdverts,
};
