/*
 * Brings an order in a story into a later state through small steps that change it in place. after
 * joins steps into one and runs them in the given order, which matters: fetched copies the payTime
 * that paid sets, and received counts from the parcel's shipped time, so it belongs after sent.
 */
import { BILL_BUSINESS_TYPE } from '@/framework/config/enums/orders';
import { ORDER_STATUS, PACKAGE_GOOD_STATUS, PACKAGE_STATUS } from '@/framework/config/enums/orderStatus';
import { recordOrder } from '../../stalls/boughtStalls';
import { book } from '../../wallets';
import { paymentOf } from '../amounts';
import type { Parcel, Piece } from '../Order';
import { nextId } from '../savedOrders';
import { ship, receive } from '../teamWork';
import type { Scene } from './oldOrders';

/* Events in the history of initial orders. Nothing is scheduled: the orders don't change until the buyer acts. */

type Event = (scene: Scene) => void;

export const after =
  (...events: Event[]): Event =>
  (scene) => {
    for (const event of events) event(scene);
  };

export const piecesOf = ({ order }: Scene): Piece[] => order.parcels.flatMap(({ pieces }) => pieces);

/**
 * Only for orders that have a parcel, because the cast hides an undefined result.
 */
export const firstParcel = ({ order }: Scene): Parcel => order.parcels[0] as Parcel;

export const paid: Event = (scene) => {
  const { order } = scene;
  // Unlike hasPaid in payOrder, this step takes no stock and starts no work by the team, so the
  // order rests in this state.
  Object.assign(order, { status: ORDER_STATUS.paid, payTime: order.createTime + 60, tradeId: `5${order.id}` });
  recordOrder(scene.world, order);
  for (const parcel of order.parcels) parcel.status = PACKAGE_STATUS.paid;
  for (const piece of piecesOf(scene)) piece.status = PACKAGE_GOOD_STATUS.unprocessed;
};

/**
 * Adds the payment to the bills. Its income leaves out the amount that is refunded later, so that the final balance
 * doesn't change.
 */
export const billed = ({ world, order }: Scene, back: number): void => {
  // Run it after paid, which sets the tradeId. For a payment of 5000 with 2000 as back, it books
  // +3000 and -5000, and the later refund of 2000 brings the sum to 0.
  const money = paymentOf(order);
  const { buyer, tradeId: tradeID, code } = order;
  const payment = { businessID: BILL_BUSINESS_TYPE.daifa, tradeID };
  book(world, buyer, { ...payment, content: '支付宝付款转入', money: money - back });
  book(world, buyer, { ...payment, content: `支付代发订单 ${code}`, money: 0 - money });
};

export const fetched: Event = (scene) => {
  const { payTime } = scene.order;
  for (const piece of piecesOf(scene)) {
    Object.assign(piece, { status: PACKAGE_GOOD_STATUS.received, fetched: payTime } satisfies Partial<Piece>);
  }
};

export const sent: Event = (scene) => {
  const { order } = scene;
  fetched(scene);
  for (const parcel of order.parcels) ship(order, parcel, order.createTime + 6 * 3600);
};

export const received: Event = ({ order }) => {
  for (const parcel of order.parcels) receive(order, parcel, parcel.shipped + 3 * 86400);
};

/** Moves half of the pieces to a second package. */
export const split: Event = ({ world, order }) => {
  const [first] = order.parcels;
  if (!first) return;
  const half = Math.ceil(first.pieces.length / 2);
  // Must come before first.pieces is shortened, or the second half would be lost. Five pieces
  // become 3 and 2. The video fee stays with the first package so that it isn't counted twice.
  order.parcels.push({ ...first, id: nextId(world), index: 2, pieces: first.pieces.slice(half), videoFee: 0 });
  first.pieces = first.pieces.slice(0, half);
};

/**
 * place counts through the pieces of all parcels. If there is no such piece, the change goes to a
 * throwaway object.
 */
export const setPiece =
  (place: number, change: Partial<Piece>): Event =>
  (scene) =>
    void Object.assign(piecesOf(scene)[place] ?? {}, change);
