/*
 * Puts together all answers about goods: it spreads in the lists, categories and care of goods,
 * and adds details, descriptions, stock and following. Nearly every call here starts with
 * findGoods and has its own way to answer for unknown goods, mostly an empty value instead of a
 * refusal. Following is kept per account and needs a signed-in caller.
 */
import { EGoodsTag } from '@/framework/config/enums/goods';
import type { GoodsDetail } from '@/framework/api/records/goods';
import { timeText } from '../world/Clock';
import { follow, isFollowed, unfollow } from '../world/follows';
import { findGoods } from '../world/goods/goods';
import { descriptionPictures, goodsPictures } from '../world/goods/goodsPictures';
import { shortages } from '../world/goods/outOfStock';
import { skuLines } from '../world/goods/skuLines';
import { refuse } from '../world/refuse';
import { signedIn, type Answers } from './answer';
import { goodsCare } from './goods/goodsCare';
import { goodsCategories } from './goods/goodsCategories';
import { goodsLists } from './goods/goodsLists';
import { goodsDetail } from './shapes/goods';
import { seeVisitor } from './stalls/stallOf';

/**
 * Sent as the failure's code, so that a client can tell goods off the shelf from other refusals.
 */
const OFF_THE_SHELF = 100200;
const DAY = 86400;

/** An answer without an id means that the goods doesn't exist. */
const nothing = {} as GoodsDetail;

export const item: Answers<'item'> = {
  ...goodsCategories,
  ...goodsLists,
  ...goodsCare,

  getItemDetail: (world, { goodsID, spm = '' }, caller) => {
    const goods = findGoods(world, goodsID);
    if (!goods) return nothing;
    // Comes before the check of isOnSale, so a visit to goods off the shelf is passed on too.
    // Unknown goods have no stall and return earlier.
    seeVisitor(world, goods.stall, caller, spm);
    const detail = goodsDetail(world, goods, spm);
    // The detail travels with the refusal, which is why it is built before this check.
    if (!goods.isOnSale) refuse('该宝贝已下架', OFF_THE_SHELF, detail);
    return detail;
  },
  getItemDesc: (world, { id }) => {
    const goods = findGoods(world, id);
    return goods ? descriptionPictures(goods) : [];
  },
  getItemDescFull: (world, { id }) => {
    const goods = findGoods(world, id);
    if (!goods) return '';
    const pictures = goodsPictures(goods).map((picture) => `<p><img src="${picture}"></p>`);
    return `<p>${goods.title}</p><p>货号：${goods.itemNo}　支持一件起批</p>${pictures.join('')}`;
  },
  getItemAppletQRcode: (world, { gid }) => {
    const goods = findGoods(world, gid);
    return goods ? `/pictures/applets/${goods.garment}/${goods.colours[0]}/${gid}.png` : '';
  },

  getItemSkuV2: (world, { gids, gidUnique }) => {
    // The goods may be named by either field; gids wins if both are given.
    const goods = findGoods(world, gids ?? gidUnique);
    return { items: goods ? [{ sku: skuLines(world, goods) }] : [] };
  },
  getOutofstockState: (world, { gid }) => {
    const goods = findGoods(world, gid);
    // Unknown goods and goods without shortages both end in an empty list.
    const short = goods ? shortages(world, goods) : [];
    return {
      items: short.map(({ line: { color, size }, count, expected }) => ({ color, size, count, predictTime: expected })),
    };
  },
  getItemPreparedInfo: (world, { gidUnique }) => {
    const goods = findGoods(world, gidUnique);
    // The optional chaining covers unknown goods as well: without goods or without the presale tag
    // the answer is empty.
    if (!goods?.tags.includes(EGoodsTag.PRESELL)) return {};
    // The start of sale is reckoned from the current time, not from the creation, so it stays
    // seven days ahead as the clock moves on.
    return { createdTime: timeText(goods.created), sellTime: timeText(world.clock.now() + 7 * DAY) };
  },

  // The single id is wrapped in a list, because follow takes several at once.
  postGoodsFollow: (world, { goodsID }, caller) => follow(world, signedIn(caller), 'goods', [goodsID]),
  postGoodsFollowMulti: (world, { goodsIDs }, caller) => follow(world, signedIn(caller), 'goods', goodsIDs),
  postGoodsUnFollow: (world, { goodsIDs }, caller) => unfollow(world, signedIn(caller), 'goods', goodsIDs),
  getGoodsIsFollow: (world, { goodsID }, caller) => ({
    isFavourite: isFollowed(world, signedIn(caller), 'goods', goodsID),
  }),
};
