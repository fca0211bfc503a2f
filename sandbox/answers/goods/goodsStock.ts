/*
 * Lets a stall's owner mark colours and sizes as out of stock or back in stock, and tells which of
 * the given keys are out. The key from stockKey links the calls: changes resolve their keys
 * through linesNamed first, while the listing checks each key by itself and skips those it can't
 * match.
 */
import { findGoods, type Goods } from '../../world/goods/goods';
import { isOutOfStock, markInStock, markOutOfStock, stockKey } from '../../world/goods/outOfStock';
import { skuLines } from '../../world/goods/skuLines';
import type { SkuLine } from '@/framework/api/records/goods';
import type { World } from '../../world/World';
import { refuse } from '../../world/refuse';
import { type Answers, type Caller } from '../answer';
import { ownGoods } from './goodsCare';

/** Finds colours and sizes by their keys; an unknown key rejects the whole call. */
const linesNamed = (world: World, caller: Caller, goodsID: number, keys: readonly string[]): [Goods, SkuLine][] => {
  const named = ownGoods(world, caller, [goodsID]).flatMap((goods) =>
    skuLines(world, goods)
      .filter((line) => keys.includes(stockKey(goods, line)))
      .map((line): [Goods, SkuLine] => [goods, line]),
  );
  // Duplicates count once: the keys a, a, b need two matches. The check comes before the callers'
  // loops, so a refused call changes no stock at all.
  if (named.length < new Set(keys).size) refuse('该宝贝没有这个颜色尺码，请刷新');
  return named;
};

/** How a stall's owner sets the stock of each colour and size. */
export const goodsStock: Answers<'warehouse'> = {
  getOutofstockList: (world, { skus }) => ({
    items: skus
      .filter((key) => {
        // The goods id is the part of the key before the first "#". The whole key is compared
        // again below, so a right id with an unknown colour or size is left out.
        const goods = findGoods(world, key.split('#')[0]);
        return (
          goods && skuLines(world, goods).some((one) => stockKey(goods, one) === key && isOutOfStock(world, goods, one))
        );
      })
      .map((sku) => ({ sku })),
  }),
  addOutofstockBatch: (world, { goodsID, skus }, caller) => {
    for (const [goods, line] of linesNamed(world, caller, goodsID, skus)) markOutOfStock(world, stockKey(goods, line));
  },
  deleteOutofstockBatch: (world, { goodsID, skus }, caller) => {
    for (const [goods, line] of linesNamed(world, caller, goodsID, skus)) markInStock(world, goods, line);
  },
};
