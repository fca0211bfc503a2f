import { ApiClient } from '@/framework/api/ApiClient';
import { promiseRetry } from '@/framework/api/promiseRetry';
import { RESPONSE_CODE } from '@/framework/api/responseCodes';
import { toRequestError } from '@/framework/api/toRequestError';
import { changes } from '@/framework/events/changes';
import { PendingEntry } from '@/utils/pending/PendingEntry';
import { skuOf, type SentOrder } from './findPlaced';
import { linesInCart } from './linesInCart';

const orderedGoods = (): PendingEntry<SentOrder[]> => new PendingEntry('ordered goods in the cart');

/** The cart lines that were ordered and haven't been deleted yet. */
export const fetchOrderedLines = async (): Promise<number[]> =>
  ((await orderedGoods().read()) ?? []).flatMap(({ cartIds }) => cartIds);

/** Remembers ordered goods until they have been deleted from the cart. */
export const saveOrdered = async (orders: readonly SentOrder[]): Promise<void> => {
  const entry = orderedGoods();
  const saved = (await entry.read()) ?? [];
  const known = saved.flatMap(({ cartIds }) => cartIds);
  const added = orders.filter(({ cartIds }) => cartIds.some((id) => !known.includes(id)));
  if (added.length > 0) await entry.write([...saved, ...added]);
};

/** Setting a count or deleting a line a second time does no harm. */
const retry = <Result>(send: () => Promise<Result>): Promise<Result> =>
  promiseRetry(send, { interval: 500, max_tries: 3, throw_original: true });

/** Takes the ordered pieces out of lines to which others were added since, and returns what is left to be deleted. */
const keepAdded = async (orders: readonly SentOrder[]): Promise<SentOrder[]> => {
  const sites = [...new Set(orders.map(({ siteId }) => siteId))];
  const inCart = (await Promise.all(sites.map(linesInCart))).flat();
  const left = inCart.flatMap((line) => {
    const order = orders.find(({ cartIds }) => cartIds.includes(line.id));
    return order ? { ...line, count: line.count - (order.pieces[skuOf(line)] ?? 0) } : [];
  });
  const added = left.filter(({ count }) => count > 0);
  const gone = left.filter(({ count }) => count <= 0).map(({ id }) => id);
  const rest = orders.map((order) => ({ ...order, cartIds: order.cartIds.filter((id) => gone.includes(id)) }));
  // Forgotten first: what is taken out twice would be missing.
  if (added.length > 0) await orderedGoods().write(rest);
  for (const { goodsID, siteID, color, size, count } of added) {
    const goodsInfos = [{ goodsID, color, size, count }];
    await retry(() => ApiClient.cart.putCartItem({ siteID, goodsInfos })).catch((error: unknown) =>
      console.log('进货车件数未更新', error),
    );
  }
  return rest;
};

/** When the platform refuses, another phone has deleted the lines already: retrying would never succeed. */
const deleteLines = async (ids: number[]): Promise<void> => {
  try {
    await retry(() => ApiClient.cart.deleteCartItems({ ids }));
  } catch (error) {
    if (toRequestError(error).code !== RESPONSE_CODE.RESPONSE_ERROR) throw error;
  }
};

/** Deletes ordered goods from the cart. After a failure it is tried again the next time. `isLate`: some time after. */
export const clearOrdered = async ({ isLate = false } = {}): Promise<void> => {
  const entry = orderedGoods();
  const orders = await entry.read();
  if (!orders) return;
  try {
    const ids = (isLate ? await keepAdded(orders) : orders).flatMap(({ cartIds }) => cartIds);
    if (ids.length > 0) await deleteLines(ids);
  } catch (error) {
    console.log('已下单商品未移出进货车', error);
    return;
  }
  await entry.remove();
  changes.emit('cart');
};
