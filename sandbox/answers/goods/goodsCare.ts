import { findGoods, type Goods } from '../../world/goods/goods';
import { setOnSale, setPifaPrice, setPinned } from '../../world/goods/goodsChanges';
import { pageOf } from '../../world/paging';
import { searchGoods } from '../../world/goods/searchGoods';
import { findStall, type Stall } from '../../world/stalls/stalls';
import type { World } from '../../world/World';
import { Refusal, signedIn, type Answers, type Caller } from '../answer';
import { managedGoods } from '../shapes/goods';

/** Nobody else has a say in a stall. */
const ownStall = (world: World, caller: Caller, sid: number | string): Stall => {
  const stall = findStall(world, sid);
  if (!stall || stall.ownerId !== signedIn(caller).id) throw new Refusal(90000, '您不是该档口的店主');
  return stall;
};

const ownGoods = (world: World, caller: Caller, gids: readonly (number | string)[]): Goods[] =>
  gids.map((gid) => {
    const goods = findGoods(world, gid);
    if (!goods) throw new Refusal(90000, '宝贝不存在');
    ownStall(world, caller, goods.stall.sid);
    return goods;
  });

/** What a stall's owner does with its goods. */
export const goodsCare: Answers<'item'> = {
  getEsShopGoodsList: (world, { shopId, stockStatus, isShowcaseRecommend, ...query }, caller) => {
    const stall = ownStall(world, caller, shopId);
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
