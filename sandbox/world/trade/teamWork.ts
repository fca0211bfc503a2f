import { EOrderPlaceType } from '@/framework/config/enums/orders';
import {
  APPLY_STATUS,
  GOOD_TYPE_ALIAS,
  ORDER_STATUS,
  PACKAGE_GOOD_STATUS,
  PACKAGE_STATUS,
} from '@/framework/config/enums/orderStatus';
import { findSku } from '../goods/skuLines';
import { isOutOfStock } from '../goods/outOfStock';
import { notifyOutOfStock, notifyShipped } from '../messages/orderNews';
import { later } from '../schedule';
import { isSignedIn } from '../sessions';
import type { World } from '../World';
import type { Order, Parcel, Piece } from './Order';

/** The team's steps, in seconds after the payment. */
const steps = { fetching: 10, fetched: 20, shipped: 40 };
const DAY = 86400;
const TIME_TO_RECEIVE = 10 * DAY;
/** Seconds until a stall has new stock, and until the date that it names for it. */
const RESTOCK_TIME = 60;
const PROMISED_TIME = 2 * DAY;

const { unprocessed, inStock, received, shipped, outOfStock, unShelves, cancelPickup } = PACKAGE_GOOD_STATUS;

/** The pieces that aren't in a refund or return: those stay as they are. */
const freePieces = ({ pieces }: Parcel): Piece[] =>
  pieces.filter(({ applyStatus }) => applyStatus === APPLY_STATUS.none);

const fetch = (parcel: Parcel, from: PACKAGE_GOOD_STATUS, now: number): void => {
  for (const piece of freePieces(parcel)) {
    if (piece.status === from) Object.assign(piece, { status: received, fetched: now } satisfies Partial<Piece>);
  }
};

/** Whether the stall's owner is signed in: the team then waits until they have prepared the goods. */
const isPreparedByOwner = (world: World, { ware }: Piece): boolean =>
  ware.kind === GOOD_TYPE_ALIAS.good && isSignedIn(world, ware.goods.stall.ownerId);

const isMissing = (world: World, { ware }: Piece): boolean => {
  const sku = ware.kind === GOOD_TYPE_ALIAS.good && findSku(world, ware.goods, ware.color, ware.size);
  return Boolean(sku && ware.kind === GOOD_TYPE_ALIAS.good && isOutOfStock(world, ware.goods, sku));
};

const checkStock = (world: World, parcel: Parcel, now: number): void => {
  for (const piece of freePieces(parcel).filter(({ status }) => status === unprocessed)) {
    const isShort = isMissing(world, piece);
    if (!isShort && isPreparedByOwner(world, piece)) continue;
    Object.assign(piece, { status: isShort ? outOfStock : inStock, predictHasTime: isShort ? now + PROMISED_TIME : 0 });
  }
};

const has = (parcel: Parcel, wanted: PACKAGE_GOOD_STATUS): boolean =>
  freePieces(parcel).some(({ status }) => status === wanted);

const isDone = ({ status }: Parcel): boolean => status === PACKAGE_STATUS.success || status === PACKAGE_STATUS.close;

/** An order ends with its last package. */
export const endOrder = (order: Order): void => {
  if (order.parcels.every(isDone)) order.status = ORDER_STATUS.success;
};

export const receive = (order: Order, parcel: Parcel, now: number): void => {
  if (parcel.status !== PACKAGE_STATUS.shipped) return;
  Object.assign(parcel, { status: PACKAGE_STATUS.success, receiptTime: now });
  endOrder(order);
};

/** Does nothing if the buyer has already requested the number. */
export const assignWaybill = (parcel: Parcel): void => {
  parcel.expressNo ||= `7${parcel.id.padStart(12, '3')}`;
};

export const ship = (order: Order, parcel: Parcel, now: number): void => {
  for (const piece of freePieces(parcel)) piece.status = shipped;
  assignWaybill(parcel);
  Object.assign(parcel, {
    status: PACKAGE_STATUS.shipped,
    shipped: now,
    autoReceiptTime: now + TIME_TO_RECEIVE,
    expressCompany: order.expressCompanyName,
  } satisfies Partial<Parcel>);
};

const atStalls: readonly PACKAGE_GOOD_STATUS[] = [unprocessed, inStock, unShelves];

/** Whether the package no longer waits for a stall. */
const isComplete = (world: World, parcel: Parcel): boolean =>
  freePieces(parcel).every(
    (piece) => !atStalls.includes(piece.status) && !(piece.status === outOfStock && isPreparedByOwner(world, piece)),
  );

/**
 * Sends the package once it is complete. A piece that can't be collected at all holds it back until the buyer cancels
 * that piece.
 */
const send = (world: World, order: Order, parcel: Parcel, now: number): void => {
  if (parcel.status !== PACKAGE_STATUS.paid || has(parcel, cancelPickup) || !isComplete(world, parcel)) return;
  if (has(parcel, outOfStock)) {
    later(
      world,
      RESTOCK_TIME,
      (due) => {
        fetch(parcel, outOfStock, due);
        send(world, order, parcel, due);
      },
      now,
    );
    return;
  }
  ship(order, parcel, now);
  notifyShipped(world, order, parcel);
  later(world, TIME_TO_RECEIVE, (end) => receive(order, parcel, end), now);
};

/** After this time the team collects goods even if the stall's owner hasn't prepared them. */
const PREPARE_TIMEOUT = DAY;

/** Collects the pieces at their stalls, packs and sends them. After a refund it continues with the remaining ones. */
export const process = (world: World, order: Order, parcel: Parcel): void => {
  later(world, steps.fetching, (due) => {
    checkStock(world, parcel, due);
    notifyOutOfStock(world, order, parcel);
  });
  later(world, steps.fetched, (due) => fetch(parcel, inStock, due));
  later(world, steps.shipped, (due) => send(world, order, parcel, due));
  later(world, PREPARE_TIMEOUT, (due) => {
    fetch(parcel, unprocessed, due);
    send(world, order, parcel, due);
  });
};

/** Collects what an owner has prepared. For pick-up orders the buyer does so. */
export const fetchPrepared = (world: World, order: Order, parcel: Parcel): void =>
  later(world, steps.fetching, (due) => {
    fetch(parcel, unShelves, due);
    if (order.type !== EOrderPlaceType.PICKUP) send(world, order, parcel, due);
  });

export const startProcessing = (world: World, order: Order): void => {
  for (const parcel of order.parcels) process(world, order, parcel);
};
