import type { Account } from '../accounts';
import { area, type World } from '../World';
import type { Order, Parcel, Piece } from './Order';

/** A piece with its package and order. */
export interface PieceInOrder {
  order: Order;
  parcel: Parcel;
  piece: Piece;
}

const FIRST_ID = 9000001;

const orders = area((): Order[] => []);
const ids = area(() => ({ next: FIRST_ID }));

/** Orders, packages, pieces and applications share one sequence of ids. */
export const nextId = (world: World): string => {
  const id = ids(world).next;
  ids(world).next += 1;
  return String(id);
};

export const saveOrder = (world: World, order: Order): void => {
  orders(world).unshift(order);
};

/** The orders of all buyers, the latest first. */
export const allOrders = (world: World): Order[] =>
  orders(world).toSorted((one, other) => other.createTime - one.createTime);

/** The latest first. */
export const ordersOf = (world: World, buyer: Account): Order[] =>
  orders(world)
    .filter((order) => order.buyer === buyer)
    .toSorted((one, other) => other.createTime - one.createTime);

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

export const findPieces = (world: World, buyer: Account, ids: readonly string[]): PieceInOrder[] =>
  ordersOf(world, buyer).flatMap((order) =>
    order.parcels.flatMap((parcel) =>
      parcel.pieces.filter(({ id }) => ids.includes(id)).map((piece) => ({ order, parcel, piece })),
    ),
  );
