import { ApiClient } from '../../../framework/api/ApiClient';
import type { ConfirmGoods } from '../../../framework/api/records/cart';
import type { OrderCreateItem } from '../../../framework/api/records/orderRequest';
import { isRefusal } from '../../../framework/api/isRefusal';
import { lookFor } from '../../common/lookFor';
import { clearOrdered } from './clearOrdered';
import { findPlaced, noteKnownOrders, toSentOrders, type PlacedOrder } from './findPlaced';
import { dropRecord, keepRecord, readRecord, type PlacingRecord } from './PlacingRecord';

/** What has become of the orders that were sent. */
export interface Placement {
  placed: PlacedOrder[];
  /** The sites whose goods were not ordered, and why. */
  missing: string[];
  reasons: string[];
}

/** Nobody can say yet whether the orders exist. They must not be sent again before that is known. */
export class PlacingInDoubt extends Error {}

const lookForOrders = async (record: PlacingRecord, expected: number): Promise<PlacedOrder[]> => {
  try {
    return await lookFor(
      () => findPlaced(record),
      (placed) => placed.length >= expected,
    );
  } catch (error) {
    throw new PlacingInDoubt('网络不稳定，暂时查不到订单是否提交成功', { cause: error });
  }
};

/** The ids alone don't tell whose they are, unless all orders have one. */
const findOut = (record: PlacingRecord, ids?: string[]): PlacedOrder[] | Promise<PlacedOrder[]> => {
  const { orders } = record;
  if (ids?.length === 0) return [];
  if (ids?.length !== orders.length) return lookForOrders(record, ids?.length ?? orders.length);
  return orders.map((order, index) => ({ ...order, orderId: ids[index] ?? '', isUnpaid: true }));
};

const conclude = async (record: PlacingRecord, placed: PlacedOrder[], reasons: string[] = []): Promise<Placement> => {
  const { orders } = record;
  const ordered = [...(record.ordered ?? []), ...placed.flatMap(({ cartIds }) => cartIds)];
  if (await clearOrdered(ordered)) await dropRecord();
  else await keepRecord({ ...record, orders: [], ordered });
  const sites = placed.map(({ siteId }) => siteId);
  return { placed, reasons, missing: orders.map(({ siteId }) => siteId).filter((siteId) => !sites.includes(siteId)) };
};

/** Nothing where only the cart is left to be cleared. */
const settle = async (): Promise<Placement | undefined> => {
  const record = await readRecord();
  if (!record) return undefined;
  const { length } = record.orders;
  const placement = await conclude(record, length > 0 ? await lookForOrders(record, length) : []);
  return length > 0 ? placement : undefined;
};

let last: Promise<unknown> = Promise.resolve();

/** Nobody can say what has become of orders while they are being placed: whoever wants to know waits. */
const inTurn = <Result>(work: () => Promise<Result>): Promise<Result> => {
  const turn = last.then(work);
  last = turn.catch(() => undefined);
  return turn;
};

/** Looks what has become of orders whose answer never came, in this run of the app or in an earlier one. */
export const settlePlacing = (): Promise<Placement | undefined> => inTurn(settle);

interface Answer {
  /** Of the orders that were placed; nothing where nobody knows. */
  ids?: string[];
  reasons: string[];
  failure?: unknown;
}

const send = async (items: OrderCreateItem[]): Promise<Answer> => {
  try {
    const { data } = await ApiClient.orderv2.createOrder({ items });
    const { successIDs: ids, fails: reasons } = data;
    return ids.length + reasons.length > 0 ? { ids, reasons } : { reasons, failure: new Error('订单ids为空') };
  } catch (failure) {
    return { ids: isRefusal(failure) ? [] : undefined, reasons: [], failure };
  }
};

/**
 * Places one order for each site, and each only once: where an answer gets lost, the platform is asked whether the
 * orders exist. Fails when none was placed, and with `PlacingInDoubt` when that can't be told.
 */
export const placeOrders = (items: OrderCreateItem[], lines: readonly ConfirmGoods[]): Promise<Placement> =>
  inTurn(async () => {
    const earlier = await settle();
    if (earlier && earlier.placed.length > 0) return earlier;

    const ordered = (await readRecord())?.ordered;
    const record = await keepRecord({ ...(await noteKnownOrders()), orders: toSentOrders(lines), ordered });
    const { ids, reasons, failure } = await send(items);
    const placement = await conclude(record, await findOut(record, ids), reasons);
    if (placement.placed.length > 0) return placement;
    throw failure ?? new Error(reasons.join(';'));
  });
