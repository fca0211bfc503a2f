/*
 * Answers a stall owner's requests about goods to be collected: counts by status, a paged list,
 * the cancelled goods, and three actions on chosen pieces. Each request first resolves the stall
 * from the caller and `shopID` through `ownStallOf`. Current goods come from `stockLinesOf`,
 * whereas cancelled ones are worked out from refunds by `cancelledAt`, which feeds both the counts
 * and the cancelled list. The actions share the wrapper `act`, which finds the requested pieces
 * before it hands them to the change.
 */
import type { StockBatch, StockCanceledQuery, StockCancelRecord, StockSku } from '@/framework/api/records/stock';
import { GOOD_TYPE_ALIAS, PACKAGE_GOOD_STATUS } from '@/framework/config/enums/orderStatus';
import { goodsPicture } from '../../world/goods/goodsPictures';
import { stockKey } from '../../world/goods/outOfStock';
import { groupBy } from '../../world/groupBy';
import { pageOf } from '../../world/paging';
import {
  endSale,
  findRequestedPieces,
  prepare,
  reportOutOfStock,
  stockLinesOf,
  type StockLine,
} from '../../world/stalls/stockLines';
import type { Stall } from '../../world/stalls/stalls';
import { allRefunds, neverFetched } from '../../world/trade/afterSale/refunds';
import { beginOrdersAt } from '../../world/trade/stories/stallOrders';
import type { World } from '../../world/World';
import { refuse } from '../../world/refuse';
import { type Answers, type Caller } from '../answer';
import { ownStallOf } from './stallOf';

/**
 * Ignores case and matches anywhere in the number, so "ab" finds "X-AB12". Without a search text
 * every item number matches, which leaves the filter open.
 */
const holds = (itemNo: string, searched = ''): boolean => itemNo.toLowerCase().includes(searched.toLowerCase());

const isPrepared = (status: StockLine['status']): boolean => status === 6 || status === 4;

/**
 * A line has a single status, so its pieces are prepared all together or not at all: five pieces
 * with status 6 give a `preparedCount` of 5, with status 5 they give 0.
 */
const skuOf = ({ id, color, size, status, pieces }: StockLine): StockSku => ({
  id,
  color,
  size,
  count: pieces.length,
  preparedCount: isPrepared(status) ? pieces.length : 0,
});

/** Orders that buyers cancelled before the team had collected the goods, the latest first. */
const cancelledAt = (world: World, stall: Stall, asked: Partial<StockCanceledQuery>): StockCancelRecord[] => {
  // Comes before the refunds are read, so that anything this call changes in them is seen below.
  beginOrdersAt(world, stall);
  // Refunds with `completed` at 0 are left out even when no bounds are given. Both bounds are
  // inclusive, and one that is missing, zero or not a number leaves its side open.
  return allRefunds(world)
    .filter(
      ({ completed }) =>
        completed > 0 &&
        completed >= (Number(asked.cancelTimeGte) || 0) &&
        completed <= (Number(asked.cancelTimeLte) || Infinity),
    )
    .toSorted((one, other) => other.completed - one.completed)
    .flatMap(({ id, completed, order, entries }) => {
      // One refund can hold pieces of several stalls, so each piece is tested by itself. If none
      // passes, the refund yields no record at all. `takeStatus` is copied next to the ware
      // because the prepared count below needs it.
      const here = entries.flatMap(({ piece: { ware }, cancelledBy, takeStatus }) => {
        const isMeant =
          ware.kind === GOOD_TYPE_ALIAS.good &&
          ware.goods.stall === stall &&
          holds(ware.goods.itemNo, asked.itemNo) &&
          cancelledBy === undefined &&
          neverFetched.includes(takeStatus);
        return isMeant ? [{ ...ware, takeStatus }] : [];
      });
      // Pieces with the same stock key become one detail. The first piece only supplies the
      // description, while the numbers come from the whole group: three alike pieces, one of them
      // `unShelves`, give `count` 3 and `preparedCount` 1.
      const details = [...groupBy(here, (ware) => stockKey(ware.goods, ware))].flatMap(([key, alike]) =>
        alike.slice(0, 1).map(({ goods, color, size }) => ({
          id: key,
          gid: goods.gid,
          goodsName: goods.title,
          itemNo: goods.itemNo,
          img: goodsPicture(goods, color),
          color,
          size,
          count: alike.length,
          preparedCount: alike.filter(({ takeStatus }) => takeStatus === PACKAGE_GOOD_STATUS.unShelves).length,
        })),
      );
      const times = { canceledTime: completed, updatedTime: completed };
      // One to a record: the app shows a row for each.
      return details.map((detail) => ({
        id: `${order.id}-${id}`,
        shopID: stall.sid,
        buyerName: order.buyer.nick,
        ...times,
        details: [detail],
      }));
    });
};

/**
 * Applies an action to some of the pieces. If any has changed since the owner loaded them, the whole call is rejected.
 */
const act =
  (change: (world: World, meant: NonNullable<ReturnType<typeof findRequestedPieces>>) => void) =>
  (world: World, { shopID, preparedSKUs }: StockBatch, caller: Caller): void => {
    // Runs before `change`, so a request that no longer matches the stock ends here with nothing
    // altered.
    const meant =
      findRequestedPieces(world, ownStallOf(world, caller, shopID), preparedSKUs) ??
      refuse('备货数量有变化，请刷新后再试');
    change(world, meant);
  };

/** The goods that dropship teams fetch at a stall. */
export const stallStock: Answers<'seller'> = {
  // Gives one item for each requested status, in the order asked, with 0 where nothing matches.
  // For "6,8", two lines of status 6 with 2 and 3 pieces and one cancelled detail of 4 give 5 and
  // 4.
  getStockCount: (world, { shopID, statuses = '' }, caller) => {
    const stall = ownStallOf(world, caller, shopID);
    // Cancelled goods are no stock lines, so they are added under status 8. The empty query sets
    // no time bounds and no item number.
    const cancelled = cancelledAt(world, stall, {}).flatMap(({ details }) =>
      details.map(({ count }) => ({ status: 8, count })),
    );
    const lines = stockLinesOf(world, stall).map(({ status, pieces }) => ({ status, count: pieces.length }));
    return {
      items: statuses.split(',').map((asked) => {
        const status = Number(asked);
        const alike = [...lines, ...cancelled].filter((one) => one.status === status);
        return { status, count: alike.reduce((sum, { count }) => sum + count, 0) };
      }),
    };
  },
  getStockList: (world, { shopID, status, itemNo, ...page }, caller) => {
    const lines = stockLinesOf(world, ownStallOf(world, caller, shopID))
      .filter((line) => line.status === Number(status) && holds(line.goods.itemNo, itemNo))
      .toSorted((one, other) => other.takenOn - one.takenOn);
    // Lines of the same goods taken at the same time share a row, and each line becomes one of its
    // SKUs.
    const rows = groupBy(lines, ({ goods, takenOn }) => `${goods.gid}-${takenOn}`);
    // Pages are cut from rows, not lines: goods with three SKUs take up one place.
    return pageOf([...rows], page, ([id, alike]) => {
      const [{ goods, takenOn }] = alike as [StockLine];
      return {
        id,
        goodsID: goods.gid,
        goodsName: goods.title,
        itemNo: goods.itemNo,
        img: goodsPicture(goods),
        takeTimeInt: takenOn,
        details: alike.map(skuOf),
      };
    });
  },
  // The query serves twice, as the filter and as the page request. The records already have their
  // final shape, so they pass unchanged.
  getStockCanceledList: (world, query, caller) =>
    pageOf(cancelledAt(world, ownStallOf(world, caller, query.shopID), query), query, (record) => record),

  setStockPrepared: act(prepare),
  setOutOfStock: act(reportOutOfStock),
  setSkuShopSelling: act(endSale),
};
