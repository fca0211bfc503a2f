/*
 * Follows a paid order through the owner's stock sheet: what the owner prepares, marks as run out
 * or takes off sale must show in the states of the buyer's pieces. The order is placed straight in
 * the world and its object read directly, while the owner's side goes through the API, so both
 * views are compared. A row of the sheet can also hold pieces of other customers, which is why the
 * tests reckon with the count they find there. The last test checks the paging of cancelled goods.
 */
import { expect, it } from 'vitest';
import { ApiClient } from '@/framework/api/ApiClient';
import type { StockStatus } from '@/framework/api/records/stock';
import { PACKAGE_GOOD_STATUS, PACKAGE_STATUS } from '@/framework/config/enums/orderStatus';
import { signInAs } from '../../../tests/sandbox/signInAs';
import { startSandbox } from '../../../tests/sandbox/startSandbox';
import { findStall } from '../../world/stalls/stalls';
import { orderAt } from '../../world/trade/stories/stallOrders';
import type { Order } from '../../world/trade/Order';

const BUSY = 42023;

const sandbox = startSandbox();

/** A customer has just paid for three pieces of one colour and size, while the owner is at work. */
const order = (): Order => {
  // Callers rely on this sign-in too: their calls for the owner run under it.
  signInAs(sandbox, 'owner');
  const stall = findStall(sandbox.world, BUSY);
  const placed = stall && orderAt(sandbox.world, stall, 1, 3);
  if (!placed) throw new Error('Nothing was ordered');
  return placed;
};

/**
 * Sorted by number, so the expected lists below must name the lower status first, whatever the
 * order of the pieces.
 */
const statesOf = ({ parcels }: Order): number[] =>
  parcels.flatMap(({ pieces }) => pieces.map(({ status }) => status)).toSorted((one, other) => one - other);

const wareOf = ({ parcels }: Order) => {
  // One piece is enough to tell the ware, since all pieces of this order have the same colour and
  // size.
  const ware = parcels[0]?.pieces[0]?.ware;
  if (ware?.kind !== 'Goods') throw new Error('No goods');
  return ware;
};

/** The order's colour and size, as the owner's list has it under one of its tabs. */
const lineIn = async (status: StockStatus, placed: Order) => {
  const { goods, color, size } = wareOf(placed);
  const asked = { shopID: BUSY, status, itemNo: goods.itemNo, page: 1, pageSize: 50 };
  // Filtering by id keeps out other goods that the item number might also bring up. The result is
  // undefined once the line has left the tab.
  return (await ApiClient.seller.getStockList(asked)).data.items
    .filter(({ goodsID }) => goodsID === goods.gid)
    .flatMap(({ details }) => details)
    .find((line) => line.color === color && line.size === size);
};

/**
 * The counts come in the order asked for: waiting, prepared, run out.
 */
const counts = async () => {
  const asked = { shopID: BUSY, statuses: '2,6,10' };
  return (await ApiClient.seller.getStockCount(asked)).data.items.map(({ count }) => count);
};

const { unprocessed, unShelves, received, outOfStock, cancelPickup } = PACKAGE_GOOD_STATUS;

it('moves the buyer’s order along with what the owner prepares, two pieces of three first', async () => {
  const placed = order();
  const before = await counts();
  sandbox.world.clock.advance(60);
  const waiting = await lineIn(2, placed);
  // What the row holds beyond this order's three pieces belongs to others: a count of 5 means 2.
  const others = (waiting?.count ?? 0) - 3;
  expect(statesOf(placed)).toEqual([unprocessed, unprocessed, unprocessed]);

  // The others' pieces are served before this order's, so their number is added to reach two of
  // the three: with 2 others, 4 of 5 are prepared and 1 remains.
  const prepared = { shopID: BUSY, preparedSKUs: [{ id: waiting?.id ?? '', count: others + 2 }] };
  await ApiClient.seller.setStockPrepared(prepared);
  expect(statesOf(placed)).toEqual([unprocessed, unShelves, unShelves]);
  // The prepared pieces move from the first count to the second; the third stays as it was.
  expect([await lineIn(2, placed), await counts()]).toMatchObject([
    { count: 1 },
    [(before[0] ?? 0) - others - 2, (before[1] ?? 0) + others + 2, before[2]],
  ]);

  // The answer got lost and the app sends it again: two pieces are no longer there to be prepared.
  await expect(ApiClient.seller.setStockPrepared(prepared)).rejects.toMatchObject({ code: 90000 });
  sandbox.world.clock.advance(20);
  // The result isn't needed. The call gives the sandbox a request to answer after the clock has
  // moved, before the order is read from memory.
  await counts();
  expect(statesOf(placed)).toEqual([unprocessed, received, received]);
  await ApiClient.seller.setStockPrepared({ shopID: BUSY, preparedSKUs: [{ id: waiting?.id ?? '', count: 1 }] });
  sandbox.world.clock.advance(20);
  await counts();
  // Only with the third piece does the parcel as a whole go out.
  expect(placed.parcels[0]?.status).toBe(PACKAGE_STATUS.shipped);
});

it('tells buyers what has run out, and gives it back to the sheet once it is prepared', async () => {
  const placed = order();
  const { goods, color, size } = wareOf(placed);
  const key = `${goods.gid}#${color}#${size}`;
  const isMarked = async () => (await ApiClient.warehouse.getOutofstockList({ skus: [key] })).data.items.length === 1;
  // Takes the full count of the row, so this order's pieces are included whoever else is waiting.
  const { id = '', count = 0 } = (await lineIn(2, placed)) ?? {};
  await ApiClient.seller.setOutOfStock({ shopID: BUSY, preparedSKUs: [{ id, count }] });
  expect([statesOf(placed), await isMarked()]).toEqual([[outOfStock, outOfStock, outOfStock], true]);
  // No team comes for it before it is there again.
  sandbox.world.clock.advance(600);
  // Looked up anew, because the pieces now stand under the tab for what has run out, with an id
  // and count of their own.
  const { id: missing = '', count: all = 0 } = (await lineIn(10, placed)) ?? {};
  expect(statesOf(placed)).toEqual([outOfStock, outOfStock, outOfStock]);
  await ApiClient.seller.setStockPrepared({ shopID: BUSY, preparedSKUs: [{ id: missing, count: all }] });
  // Preparing them brings all three pieces back on their way and also removes the mark that buyers
  // see.
  expect([statesOf(placed), await isMarked()]).toEqual([[unShelves, unShelves, unShelves], false]);
});

it('takes a colour and size off sale, and leaves the buyer to ask for the money', async () => {
  const placed = order();
  const { goods, color, size } = wareOf(placed);
  const { id = '', count = 0 } = (await lineIn(2, placed)) ?? {};
  await ApiClient.seller.setSkuShopSelling({ shopID: BUSY, preparedSKUs: [{ id, count }] });
  const { items } = (await ApiClient.item.getItemSkuV2({ gids: String(goods.gid) })).data;
  expect(items[0]?.sku.some((line) => line.color === color && line.size === size)).toBe(false);
  // The pieces are cancelled and their line is gone from the waiting tab, so the owner can't
  // prepare them there any more.
  expect([statesOf(placed), await lineIn(2, placed)]).toEqual([[cancelPickup, cancelPickup, cancelPickup], undefined]);
});

it('lists what buyers took back, as many rows as it counts', async () => {
  signInAs(sandbox, 'owner');
  const asked = { shopID: BUSY, status: 8, pageSize: 10 } as const;
  // The first call only tells how many pages there are; all of them, the first included, are then
  // fetched together.
  const { total, pageCount } = (await ApiClient.seller.getStockCanceledList({ ...asked, page: 1 })).data;
  const pages = await Promise.all(
    Array.from({ length: pageCount }, (_, index) =>
      ApiClient.seller.getStockCanceledList({ ...asked, page: index + 1 }),
    ),
  );
  // The total counts detail lines, not the items that group them. Joining both ids tells lines of
  // different items apart.
  const rows = pages
    .flatMap(({ data }) => data.items)
    .flatMap(({ id, details }) => details.map((line) => id + line.id));
  // More than one page's size of 10, so that the paging is really put to use.
  expect(total).toBeGreaterThan(10);
  expect(new Set(rows).size).toBe(total);
});
