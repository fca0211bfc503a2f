/*
 * Narrows a list of orders to one tab and the buyer's search. The filled fields of the query
 * become pairs of a keyword and a function that reads the texts to match, and an order must then
 * pass every condition that is set.
 */
import type { OrderQuery } from '@/framework/api/records/orderRequest';
import { GOOD_TYPE_ALIAS, PACKAGE_GOOD_STATUS } from '@/framework/config/enums/orderStatus';
import { isDemandOpen } from './afterSale/demands';
import type { Order } from './Order';
import { orderTabs } from './orderTabs';

const itemNosOf = ({ parcels }: Order): string[] =>
  parcels.flatMap(({ pieces }) =>
    pieces.flatMap(({ ware }) => (ware.kind === GOOD_TYPE_ALIAS.good ? ware.goods.itemNo : [])),
  );

/** The texts that each search field matches. */
const fields = {
  orderID: ({ id }: Order) => [id],
  orderCode: ({ code }: Order) => [code],
  receiver: ({ receiver }: Order) => [receiver],
  receiverMobile: ({ receiverMobile }: Order) => [receiverMobile],
  expressNo: ({ parcels }: Order) => parcels.map(({ expressNo }) => expressNo),
  itemNo: itemNosOf,
  outOrderID: ({ outOrderId }: Order) => [outOrderId],
} satisfies Partial<Record<keyof OrderQuery, (order: Order) => string[]>>;

const isShort = ({ parcels }: Order): boolean =>
  parcels.some(({ pieces }) => pieces.some(({ status }) => status === PACKAGE_GOOD_STATUS.outOfStock));

/** Filters the orders of a tab by the buyer's search. */
export const searchOrders = (orders: readonly Order[], query: Partial<OrderQuery>): Order[] => {
  // An unknown or missing type finds no tab, and the filter below then accepts orders of any
  // status.
  const tab = orderTabs.find(({ name }) => name === query.type);
  const wanted = Object.entries(fields).flatMap(([field, valuesOf]) => {
    // An empty or missing keyword drops its field, so it doesn't restrict the result.
    const keyword = query[field as keyof typeof fields]?.toLowerCase();
    return keyword ? [{ keyword, valuesOf }] : [];
  });
  // Within a field one matching text is enough, such as the express number of either of two
  // parcels, but several fields must all match.
  return orders.filter(
    (order) =>
      (tab?.holds(order) ?? true) &&
      (!query.hasLack || isShort(order)) &&
      (!query.hasPayTheDifference || order.parcels.some(isDemandOpen)) &&
      wanted.every(({ keyword, valuesOf }) => valuesOf(order).some((value) => value.toLowerCase().includes(keyword))),
  );
};
