import type { StockStatus } from '@/framework/api/records/stock';
import { GOOD_TYPE_ALIAS, PACKAGE_GOOD_STATUS } from '@/framework/config/enums/orderStatus';
import { dayNumber } from '../Clock';
import type { Goods } from '../goods/goods';
import { setOnSale } from '../goods/goodsChanges';
import { markInStock, markOutOfStock, stockKey } from '../goods/outOfStock';
import { findSku, skuLines, stopSelling } from '../goods/skuLines';
import { groupBy } from '../groupBy';
import { notifyNotSold, notifyOutOfStock } from '../messages/orderNews';
import type { Parcel } from '../trade/Order';
import type { PieceInOrder } from '../trade/orderBook';
import { piecesAt } from '../trade/stories/stallOrders';
import { fetchPrepared } from '../trade/teamWork';
import type { World } from '../World';
import type { Stall } from './stalls';

/** Pieces of one colour and size with the same status, which may belong to several orders. */
export interface StockLine {
  id: string;
  goods: Goods;
  color: string;
  size: string;
  status: StockStatus;
  /** When the team took them, as a day; 0 until then. */
  takenOn: number;
  pieces: PieceInOrder[];
}

const { pending, unprocessed, inStock, unShelves, outOfStock, refunding, refunded, cancelPickup } = PACKAGE_GOOD_STATUS;

const DAY = 86400;

/** The status of a piece from the stall's view. Collected pieces stay collected, whatever the buyer does with them. */
const statusOf = ({ piece: { status } }: PieceInOrder): StockStatus | undefined => {
  if (status === unprocessed || status === inStock) return 2;
  if (status === unShelves) return 6;
  if (status === outOfStock) return 10;
  const isNobodys = [pending, refunding, refunded, cancelPickup].some((one) => one === status);
  return isNobodys ? undefined : 4;
};

const takenOn = ({ piece, parcel }: PieceInOrder, status: StockStatus): number =>
  status === 4 ? dayNumber(piece.fetched || parcel.shipped) : 0;

/** The pieces that dropship teams need, have collected or can't get from a stall, the latest orders first. */
export const stockLinesOf = (world: World, stall: Stall): StockLine[] => {
  const lines = new Map<string, StockLine>();
  for (const placed of piecesAt(world, stall)) {
    const { ware } = placed.piece;
    const status = statusOf(placed);
    if (!status || ware.kind !== GOOD_TYPE_ALIAS.good) continue;
    const { goods, color, size } = ware;
    const day = takenOn(placed, status);
    const id = [stockKey(goods, ware), status, day].join('#');
    const line = lines.get(id) ?? { id, goods, color, size, status, takenOn: day, pieces: [] };
    line.pieces.push(placed);
    lines.set(id, line);
  }
  return [...lines.values()];
};

export interface StockRequest {
  id: string;
  count: number;
}

/** The pieces that an owner's report refers to, those ordered first; undefined if there are fewer by now. */
export const findRequestedPieces = (
  world: World,
  stall: Stall,
  requests: readonly StockRequest[],
): { line: StockLine; pieces: PieceInOrder[] }[] | undefined => {
  const lines = new Map(stockLinesOf(world, stall).map((line) => [line.id, line]));
  const meant = requests.flatMap(({ id, count }) => {
    const line = lines.get(id);
    const isThere = line && [2, 10].includes(line.status) && count >= 1 && count <= line.pieces.length;
    return isThere ? [{ line, pieces: line.pieces.toReversed().slice(0, Number(count)) }] : [];
  });
  return meant.length > 0 && meant.length === requests.length ? meant : undefined;
};

type RequestedPieces = NonNullable<ReturnType<typeof findRequestedPieces>>;

const parcelsOf = (meant: RequestedPieces): Map<Parcel, PieceInOrder[]> =>
  groupBy(
    meant.flatMap(({ pieces }) => pieces),
    ({ parcel }) => parcel,
  );

/** Marks pieces as prepared, which the team then collects. Out-of-stock ones become available again. */
export const prepare = (world: World, meant: RequestedPieces): void => {
  for (const { line, pieces } of meant) {
    const sku = findSku(world, line.goods, line.color, line.size);
    if (line.status === 10 && sku) markInStock(world, line.goods, sku);
    for (const { piece } of pieces) Object.assign(piece, { status: unShelves, predictHasTime: 0 });
  }
  for (const [parcel, [first]] of parcelsOf(meant)) if (first) fetchPrepared(world, first.order, parcel);
};

/** Marks the colours and sizes as out of stock for all buyers; those who ordered choose whether to wait. */
export const reportOutOfStock = (world: World, meant: RequestedPieces): void => {
  const predictHasTime = world.clock.now() + 2 * DAY;
  for (const { line, pieces } of meant) {
    markOutOfStock(world, stockKey(line.goods, line));
    for (const { piece } of pieces) Object.assign(piece, { status: outOfStock, predictHasTime });
  }
  for (const [parcel, [first]] of parcelsOf(meant)) if (first) notifyOutOfStock(world, first.order, parcel);
};

/** Removes the colours and sizes from sale; a goods without any left goes off the shelf. */
export const endSale = (world: World, meant: RequestedPieces): void => {
  for (const { line, pieces } of meant) {
    const { goods, color, size } = line;
    const sku = findSku(world, goods, color, size);
    if (sku && skuLines(world, goods).length === 1) setOnSale(world, goods, false);
    else if (sku) stopSelling(world, goods, sku);
    for (const { piece } of pieces) Object.assign(piece, { status: cancelPickup, remark: '档口已下架该商品' });
  }
  for (const pieces of parcelsOf(meant).values()) {
    const [first] = pieces;
    if (!first) continue;
    notifyNotSold(
      world,
      first.order,
      pieces.map(({ piece }) => piece),
    );
  }
};
