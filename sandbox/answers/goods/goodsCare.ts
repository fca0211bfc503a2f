/*
 * Answers the calls with which a stall's owner lists goods, changes prices, puts goods on or off
 * sale, and pins them or places them in the showcase. Goods named by id go through ownGoods, which
 * resolves them and puts their stalls through ownStallOf. The changing calls finish their checks
 * before the first change, so a refusal leaves everything as it was.
 */
import { findGoods, goodsOfStall, type Goods } from '../../world/goods/goods';
import { setOnSale, setPifaPrice, setPinned } from '../../world/goods/goodsChanges';
import { isShort } from '../../world/goods/outOfStock';
import { skuLines } from '../../world/goods/skuLines';
import { pageOf } from '../../world/paging';
import { searchGoods } from '../../world/goods/searchGoods';
import { isFromTaobao } from '../../world/stalls/taobaoSync';
import type { World } from '../../world/World';
import { refuse } from '../../world/refuse';
import { type Answers, type Caller } from '../answer';
import { managedGoods } from '../shapes/goods';
import { ownStallOf } from '../stalls/stallOf';

/**
 * Returns the goods in the order of the ids and refuses the entire list if one is unknown. The
 * result of ownStallOf isn't used; the call is there for its check.
 */
export const ownGoods = (world: World, caller: Caller, gids: readonly (number | string)[]): Goods[] =>
  gids.map((gid) => {
    const goods = findGoods(world, gid) ?? refuse('宝贝不存在');
    ownStallOf(world, caller, goods.stall.sid);
    return goods;
  });

/** How many goods a stall may pin to its top, and how many its showcase holds. */
const MOST_PINNED = 10;
const MOST_SHOWN = 20;

/** Rejects the call, before any change, if there is no space left. */
const checkRoom = (world: World, goods: readonly Goods[], isChosen: (one: Goods) => boolean, most: number): void => {
  const [first] = goods;
  // Counts the goods that would be chosen afterwards. As a set it counts those already chosen
  // once: with 9 pinned, asking for one of them and a new one gives 10, which still fits. An empty
  // request gives 0 and passes.
  const chosen = new Set([...(first ? goodsOfStall(world, first.stall).filter(isChosen) : []), ...goods]);
  if (chosen.size > most) refuse(`最多可以推荐${most}款商品`);
};

/**
 * Above 0, below 100000 and with at most two decimals: 12.5 passes, 12.345 doesn't. NaN fails the
 * comparisons, so text that isn't a number is refused as well.
 */
const isPrice = (price: number): boolean => price > 0 && price < 100000 && Number(price.toFixed(2)) === price;

/** How a stall's owner manages its goods. */
export const goodsCare: Answers<'item'> = {
  getEsShopGoodsList: (world, { shopId, stockStatus, isShowcaseRecommend, ...query }, caller) => {
    const stall = ownStallOf(world, caller, shopId);
    // Given gids replace the search, so of the other filters only the showcase and the stock
    // status still apply. A stockStatus of "0" keeps goods that aren't short and "1" those that
    // are; the detour through Number matters because Boolean("0") is true.
    const goods = (
      query.gids ? ownGoods(world, caller, query.gids) : searchGoods(world, { ...query, shopIDs: [stall.sid] })
    ).filter(
      (one) =>
        (!isShowcaseRecommend || one.isInShowcase) &&
        (stockStatus === undefined || isShort(world, one) === Boolean(Number(stockStatus))),
    );
    return pageOf(goods, query, (one) => managedGoods(world, one));
  },

  updateGoodsPrice: (world, { gid, skus }, caller) => {
    const [goods] = ownGoods(world, caller, [gid]);
    // Ids and prices are turned into numbers to match the stall's own lines. If a skuid is
    // repeated, its last price wins.
    const prices = new Map(skus.map(({ skuid, pifaPrice }) => [Number(skuid), Number(pifaPrice)]));
    const known = new Set(goods && skuLines(world, goods).map(({ skuid }) => skuid));
    if (!goods || isFromTaobao(world, goods)) refuse('同步自淘宝的商品不能改价');
    if (![...prices.values()].every(isPrice)) refuse('请填写正确的价格');
    // A single unknown skuid refuses the whole call, so prices are never changed for just a part
    // of the list.
    if (![...prices.keys()].every((skuid) => known.has(skuid))) refuse('颜色尺码有变化，请刷新');
    for (const [skuid, price] of prices) setPifaPrice(world, goods, skuid, price);
  },
  updateItemStatusV2: (world, { list }, caller) => {
    // The last status wins for a repeated gid. Status 1 puts the goods on sale and any other value
    // takes it off.
    const statuses = new Map(list.map(({ gid, item_status }) => [gid, Number(item_status)]));
    for (const goods of ownGoods(world, caller, [...statuses.keys()])) {
      setOnSale(world, goods, statuses.get(goods.gid) === 1);
    }
  },

  addItemRecommend: (world, { gids }, caller) => {
    const chosen = ownGoods(world, caller, gids);
    // Has to run before the loop: once the goods are pinned, a refusal would come too late to
    // leave them unchanged.
    checkRoom(world, chosen, ({ isPinned }) => isPinned, MOST_PINNED);
    for (const goods of chosen) setPinned(world, goods, true);
  },
  // Taking goods off the top needs no check for room, as it can only lower the number of pinned
  // ones.
  deleteItemRecommend: (world, { gids }, caller) => {
    for (const goods of ownGoods(world, caller, gids)) setPinned(world, goods, false);
  },
  addShowcaseRecommend: (world, { gids }, caller) => {
    const chosen = ownGoods(world, caller, gids);
    checkRoom(world, chosen, ({ isInShowcase }) => isInShowcase, MOST_SHOWN);
    for (const goods of chosen) goods.isInShowcase = true;
  },
  deleteShowcaseRecommend: (world, { gids }, caller) => {
    for (const goods of ownGoods(world, caller, gids)) goods.isInShowcase = false;
  },
};
