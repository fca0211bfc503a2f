import { findGoods, type Goods } from '../../world/goods/goods';
import { setOnSale, setPifaPrice, setPinned } from '../../world/goods/goodsChanges';
import { pageOf } from '../../world/paging';
import { searchGoods } from '../../world/goods/searchGoods';
import type { World } from '../../world/World';
import { Refusal, type Answers, type Caller } from '../answer';
import { managedGoods } from '../shapes/goods';
import { ownStallOf } from '../stalls/stallOf';

const ownGoods = (world: World, caller: Caller, gids: readonly (number | string)[]): Goods[] =>
  gids.map((gid) => {
    const goods = findGoods(world, gid);
    if (!goods) throw new Refusal(90000, '宝贝不存在');
    ownStallOf(world, caller, goods.stall.sid);
    return goods;
  });

/** What a stall's owner does with its goods. */
export const goodsCare: Answers<'item'> = {
  getEsShopGoodsList: (world, { shopId, stockStatus, isShowcaseRecommend, ...query }, caller) => {
    const stall = ownStallOf(world, caller, shopId);
    const goods = query.gids
      ? ownGoods(world, caller, query.gids)
      : searchGoods(world, { ...query, shopIDs: [String(stall.sid)] });
    const rows = goods
      .filter(({ isInShowcase }) => !isShowcaseRecommend || isInShowcase)
      .map((one) => managedGoods(world, one))
      .filter(({ stock_status }) => stockStatus === undefined || stock_status === Number(stockStatus));
    return pageOf(rows, query, (row) => row);
  },

  updateGoodsPrice: (world, { gid, skus }, caller) => {
    for (const goods of ownGoods(world, caller, [gid])) {
      for (const { skuid, pifaPrice } of skus) setPifaPrice(world, goods, skuid, Number(pifaPrice));
    }
  },
  updateItemStatusV2: (world, { list }, caller) => {
    for (const { gid, item_status } of list) {
      for (const goods of ownGoods(world, caller, [gid])) setOnSale(world, goods, Number(item_status) === 1);
    }
  },

  addItemRecommend: (world, { gids }, caller) => {
    for (const goods of ownGoods(world, caller, gids)) setPinned(world, goods, true);
  },
  deleteItemRecommend: (world, { gids }, caller) => {
    for (const goods of ownGoods(world, caller, gids)) setPinned(world, goods, false);
  },
  addShowcaseRecommend: (world, { gids }, caller) => {
    for (const goods of ownGoods(world, caller, gids)) goods.isInShowcase = true;
  },
  deleteShowcaseRecommend: (world, { gids }, caller) => {
    for (const goods of ownGoods(world, caller, gids)) goods.isInShowcase = false;
  },
};
