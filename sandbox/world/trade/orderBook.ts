/*
 * Looks up a buyer's orders, parcels and pieces. The other lookups all go through ordersOf, so
 * they see the buyer's initial orders as well as placed ones, and never those of another buyer.
 */
import type { Account } from '../accounts';
import type { World } from '../World';
import type { Order, Parcel, Piece } from './Order';
import { savedOrders } from './savedOrders';
import { beginOrders } from './stories/beginOrders';

/** A piece with its package and order. */
export interface PieceInOrder {
  order: Order;
  parcel: Parcel;
  piece: Piece;
}

/** The latest first. */
export const ordersOf = (world: World, buyer: Account): Order[] => {
  // Has to run before the saved orders are read, or the initial orders could be missing from the
  // result.
  beginOrders(world, buyer);
  return savedOrders(world)
    .filter((order) => order.buyer === buyer)
    .toSorted((one, other) => other.createTime - one.createTime);
};

export const findOrder = (world: World, buyer: Account, id: string | undefined): Order | undefined =>
  ordersOf(world, buyer).find((order) => order.id === String(id));

export const findParcel = (
  world: World,
  buyer: Account,
  id: string | undefined,
): { order: Order; parcel: Parcel } | undefined => {
  for (const order of ordersOf(world, buyer)) {
    const parcel = order.parcels.find((one) => one.id === String(id));
    if (parcel) return { order, parcel };
  }
  return undefined;
};

/**
 * Ids that match nothing are left out without an error. The result follows the order list, not the
 * sequence of ids.
 */
export const findPieces = (world: World, buyer: Account, ids: readonly string[]): PieceInOrder[] =>
  ordersOf(world, buyer).flatMap((order) =>
    order.parcels.flatMap((parcel) =>
      parcel.pieces.filter(({ id }) => ids.includes(id)).map((piece) => ({ order, parcel, piece })),
    ),
  );
