/*
 * Gives a stall a sales history and reads it back. beginOrdersAt walks day by day up to the
 * present, draws times, goods and buyers, and lets placeOldOrder create each order with a state
 * that suits its age. piecesAt calls it before reading the saved orders, and ordersAt builds on
 * piecesAt, so neither sees a stall without its history. orderAt adds a single order at the
 * present time and pays it through a trade.
 */
import type { OrderCreateItem } from '@/framework/api/records/orderRequest';
import { GOOD_TYPE_ALIAS, PACKAGE_GOOD_STATUS } from '@/framework/config/enums/orderStatus';
import { accountOfScenario } from '../../accounts';
import { beginOf, dayOf } from '../../Clock';
import type { Throws } from '../../dice';
import { goodsOfStall, type Goods } from '../../goods/goods';
import { isOutOfStock } from '../../goods/outOfStock';
import { skuLines } from '../../goods/skuLines';
import { customers, visitorsOn } from '../../history/customers';
import { goodsCountOf } from '../../stalls/shelves';
import type { Stall } from '../../stalls/stalls';
import { areaOf, type World } from '../../World';
import { completeRefund, openRefund } from '../afterSale/refunds';
import type { Order } from '../Order';
import type { PieceInOrder } from '../orderBook';
import { openOrderTrade } from '../payOrder';
import { savedOrders } from '../savedOrders';
import { payTrade } from '../trades';
import { beginOrders } from './beginOrders';
import { after, fetched, firstParcel, paid, piecesOf, received, sent } from './events';
import { isOrderable, placeOldOrder, type Plot, type Scene } from './oldOrders';

type Detail = OrderCreateItem['detail'];

const HOUR = 3600;
/**
 * Both ends count: the loop runs from 90 down to 0, which makes 91 days.
 */
const DAYS = 90;
/** The share of a day's visitors who order. */
const BUYERS = 0.03;

const { unShelves, outOfStock } = PACKAGE_GOOD_STATUS;

/**
 * Writes the status straight into the pieces and returns a function of the scene, so that it can
 * be chained with after.
 */
const become =
  (status: PACKAGE_GOOD_STATUS) =>
  (scene: Scene): void => {
    for (const piece of piecesOf(scene)) piece.status = status;
  };

/**
 * Has to follow paid, because the refund is timed from order.payTime.
 */
const cancelled = (scene: Scene): void => {
  const { world, order, now } = scene;
  const given = { reason: '多拍/拍错', description: '', pieces: piecesOf(scene) };
  const refund = openRefund(world, { ...given, order, parcel: firstParcel(scene) });
  // Keeps the refund out of the future: an order paid 20 minutes ago is refunded now, one paid two
  // days ago an hour after its payment.
  completeRefund(world, refund, Math.min(now, order.payTime + HOUR));
};

/** The states of recent orders, assigned in turn. */
const lately: Plot['tell'][] = [
  paid,
  after(paid, fetched),
  paid,
  after(paid, become(unShelves)),
  paid,
  after(paid, become(outOfStock)),
  after(paid, become(unShelves), cancelled),
];

/**
 * Orders from the last three days rotate through lately, so turn 9 gets its third entry. Of the
 * older ones, each turn divisible by 16 is cancelled. The others are sent if three to five days
 * old, and received from the sixth day on.
 */
const stageOf = (daysAgo: number, turn: number): Plot['tell'] => {
  if (daysAgo < 3) return lately[turn % lately.length];
  if (turn % 16 === 0) return after(paid, cancelled);
  return daysAgo < 6 ? after(paid, sent) : after(paid, sent, received);
};

/** Some colours and sizes of a goods that are in stock. */
const wanted = (world: World, goods: Goods, lines: number, throws: Throws, pieces?: number): Detail =>
  throws
    .some(
      skuLines(world, goods).filter((line) => !isOutOfStock(world, goods, line)),
      lines,
    )
    .map(({ color, size }) => ({
      goodsTypeAlias: GOOD_TYPE_ALIAS.good,
      goodsID: goods.gid,
      tags: '10',
      color,
      size,
      count: pieces ?? throws.between(1, 4),
    }));

/**
 * Creates a stall's initial orders: those of the test users, and those of its simulated customers if its owner can sign
 * in.
 */
export const beginOrdersAt = areaOf((world: World, stall: Stall): void => {
  // Comes before the checks below, so the test users get their orders even if this stall has no
  // owner or nothing to sell.
  for (const scenario of ['buyer-full', 'buyer-long']) {
    const buyer = accountOfScenario(world, scenario);
    if (buyer) beginOrders(world, buyer);
  }
  const goods = goodsOfStall(world, stall).filter(isOrderable);
  if (!stall.ownerId || goodsCountOf(stall.sid) === 0 || goods.length === 0) return;
  const throws = world.dice.row('orders', stall.sid);
  const now = world.clock.now();
  const today = dayOf(now);
  // Counts on across the days instead of restarting, which keeps states, receivers and couriers
  // rotating on days with a single order.
  let turn = 0;
  for (let daysAgo = DAYS; daysAgo >= 0; daysAgo -= 1) {
    const day = today - daysAgo;
    // Varies the number around the expected share, with at least one order a day. For 200 visitors
    // and a chance of 0.7 it is 200 × 0.03 × 1.2 = 7.2, so 7 orders.
    const orders = Math.max(1, Math.round(visitorsOn(stall, day) * BUYERS * (0.5 + throws.chance())));
    const opening = beginOf(day);
    // Today ends at the present moment, otherwise an order could get a negative age.
    const closing = daysAgo === 0 ? now : opening + 22 * HOUR;
    for (let place = 0; place < orders; place += 1) {
      turn += 1;
      const time = opening + Math.floor(throws.chance() * (closing - opening));
      const detail = throws
        .some(goods, throws.between(1, 3))
        .flatMap((one) => wanted(world, one, throws.between(1, 2), throws));
      const buyer = throws.pick(customers(world));
      // The result is ignored: an order that can't be placed is left out, though its turn is used
      // up.
      placeOldOrder(world, buyer, { zdid: stall.zdid, age: now - time, detail, tell: stageOf(daysAgo, turn) }, turn);
    }
  }
});

/** All pieces ever paid for at a stall, the latest first. */
export const piecesAt = (world: World, stall: Stall): PieceInOrder[] => {
  beginOrdersAt(world, stall);
  // Searches the orders of the whole world, since one order can hold pieces of several stalls;
  // only this stall's pieces are kept. Sorted by creation, not by payment.
  return savedOrders(world)
    .filter(({ payTime }) => payTime > 0)
    .toSorted((one, other) => other.createTime - one.createTime)
    .flatMap((order) =>
      order.parcels.flatMap((parcel) =>
        parcel.pieces
          .filter(({ ware }) => ware.kind === GOOD_TYPE_ALIAS.good && ware.goods.stall === stall)
          .map((piece) => ({ order, parcel, piece })),
      ),
    );
};

/**
 * An order appears once for each of its pieces in piecesAt. The set keeps the first occurrence,
 * and so the order of latest first.
 */
export const ordersAt = (world: World, stall: Stall): Order[] => [
  ...new Set(piecesAt(world, stall).map(({ order }) => order)),
];

/** A customer orders a few goods of a stall now, and pays. */
export const orderAt = (world: World, stall: Stall, lines: number, pieces: number): Order | undefined => {
  // Each goods contributes one colour and size at most, so lines is really a number of goods.
  const goods = goodsOfStall(world, stall).filter(isOrderable).slice(0, lines);
  const detail = goods.flatMap((one) => wanted(world, one, 1, world.dice.row('order', one.gid), pieces));
  const [buyer] = customers(world);
  const order = buyer && placeOldOrder(world, buyer, { zdid: stall.zdid, age: 0, detail }, 0);
  // Pays through the trade instead of setting a state, so that its onPaid runs as for a payment in
  // the app.
  if (order) payTrade(world, openOrderTrade(world, order.buyer, [order]), 'alipay');
  return order;
};
