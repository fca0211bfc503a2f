/** What a trade pays for. It is stored with payments under way. */
export interface Due {
  kind: 'orders' | 'difference' | 'returnFee' | 'returnVideoFee' | 'topUp' | 'withdrawal';
  /** Of the orders, the postage application or the return; empty for the wallet. */
  ids: readonly string[];
  /** The order with the postage difference. */
  orderId?: string;
}

export const topUp: Due = { kind: 'topUp', ids: [] };
export const withdrawal: Due = { kind: 'withdrawal', ids: [] };

/** The orders that a payment changes. */
export const ordersOf = ({ kind, ids, orderId }: Due): readonly string[] =>
  kind === 'orders' ? ids : orderId ? [orderId] : [];

/** Whether paying for both would charge the user twice. */
export const isSameDue = (one: Due, other: Due): boolean =>
  one.kind === other.kind &&
  // Some calls give an id as a number that others give as a text.
  (one.ids.length === 0 || one.ids.some((id) => other.ids.map(String).includes(String(id))));
