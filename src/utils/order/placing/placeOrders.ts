import { ApiClient } from '../../../framework/api/ApiClient';
import type { ConfirmGoods } from '../../../framework/api/records/cart';
import type { OrderCreateItem } from '../../../framework/api/records/orderRequest';
import { RequestError } from '../../../framework/api/RequestError';
import { RESPONSE_CODE } from '../../../framework/api/responseCodes';
import { pollForResult } from '../../common/pollForResult';
import { PendingOperation } from '../../pending/PendingOperation';
import { clearOrdered, saveOrderedLines } from './clearOrdered';
import { findPlaced, fetchOrderSnapshot, toSentOrders, type PlacedOrder, type SentOrders } from './findPlaced';

/** The outcome of the orders that were sent. */
export interface Placement {
  placed: PlacedOrder[];
  /** The sites whose goods were not ordered, and why. */
  missing: number[];
  reasons: string[];
  isFromCart?: boolean;
}

/** The cart is updated later: until then, its ordered lines are remembered. */
const toPlacement = async (sent: SentOrders, placed: PlacedOrder[], reasons: string[] = []): Promise<Placement> => {
  await saveOrderedLines(placed.flatMap(({ cartIds }) => cartIds));
  const sites = placed.map(({ siteId }) => siteId);
  const missing = sent.orders.map(({ siteId: zdid }) => zdid).filter((siteId) => !sites.includes(siteId));
  return { placed, reasons, missing, isFromCart: sent.orders.some(({ cartIds }) => cartIds.length > 0) };
};

const placing = new PendingOperation<Placement, SentOrders>(
  'place orders',
  async (sent) => {
    const placed = await findPlaced(sent);
    return placed.length > 0 ? toPlacement(sent, placed) : undefined;
  },
  ({ missing }) => missing.length === 0,
);

let lastTask: Promise<unknown> = Promise.resolve();

/** Runs one task at a time: the outcome of orders is unknown while they are being placed. */
const runInSequence = <Result>(task: () => Promise<Result>): Promise<Result> => {
  const running = lastTask.then(task);
  lastTask = running.catch(() => undefined);
  return running;
};

const checkLastPlacement = async (): Promise<Placement | undefined> => {
  const earlier = await placing.findLastOutcome();
  await clearOrdered();
  return earlier && (earlier.result ?? toPlacement(earlier.note, []));
};

/** Finds out whether orders whose answer was lost were placed, in this run of the app or an earlier one. */
export const resolveLastPlacement = (): Promise<Placement | undefined> => runInSequence(checkLastPlacement);

const send = async (items: OrderCreateItem[], sent: SentOrders): Promise<Placement> => {
  const { successIDs: ids, fails: reasons } = (await ApiClient.orderv2.createOrder({ items })).data;
  if (ids.length === 0) {
    // Without a reason, the answer itself may be invalid.
    const errorCode = reasons.length > 0 ? RESPONSE_CODE.RESPONSE_ERROR : undefined;
    throw new RequestError({ message: reasons.join(';') || '订单ids为空', errorCode });
  }
  const { orders } = sent;
  // Unless all orders were placed, the ids alone don't say which ones were.
  const placed =
    ids.length === orders.length
      ? orders.map((order, index) => ({ ...order, orderId: ids[index] ?? '', isUnpaid: true }))
      : await pollForResult(
          () => findPlaced(sent),
          ({ length }) => length >= ids.length,
        );
  return toPlacement(sent, placed, reasons);
};

/**
 * Places one order for each site, and each only once: if the answer is lost, it checks whether the orders exist. Fails
 * when none was placed, and with `OutcomeUnknown` when that can't be found out.
 */
export const placeOrders = (items: OrderCreateItem[], lines: readonly ConfirmGoods[]): Promise<Placement> =>
  runInSequence(async () => {
    const earlier = await checkLastPlacement();
    if (earlier && earlier.placed.length > 0) return earlier;

    const sent = { ...(await fetchOrderSnapshot()), orders: toSentOrders(lines) };
    const placement = await placing.run(sent, () => send(items, sent));
    await clearOrdered();
    return placement;
  });
