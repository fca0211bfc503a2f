import {
  APPLY_STATUS,
  ORDER_STATUS,
  PACKAGE_GOOD_STATUS,
  PACKAGE_STATUS,
} from '../../../src/framework/config/enums/orderStatus';
import { later } from '../schedule';
import type { World } from '../World';
import type { Order, Parcel } from './Order';

/** What a dropship team does after the payment, in seconds from then. */
const steps = { fetching: 10, fetched: 20, shipped: 40 };
const DAY = 86400;
const TIME_TO_RECEIVE = 10 * DAY;

/** Pieces that a refund or return holds stay as they are. */
const setPieces = ({ pieces }: Parcel, from: PACKAGE_GOOD_STATUS, to: PACKAGE_GOOD_STATUS): void => {
  for (const piece of pieces) {
    if (piece.status === from && piece.applyStatus === APPLY_STATUS.none) piece.status = to;
  }
};

const ship = (order: Order, parcel: Parcel, now: number): void => {
  if (parcel.status !== PACKAGE_STATUS.paid) return;
  setPieces(parcel, PACKAGE_GOOD_STATUS.received, PACKAGE_GOOD_STATUS.shipped);
  Object.assign(parcel, {
    status: PACKAGE_STATUS.shipped,
    shipped: now,
    autoReceiptTime: now + TIME_TO_RECEIVE,
    expressNo: `7${parcel.id.padStart(12, '3')}`,
    expressCompany: order.expressCompanyName,
  } satisfies Partial<Parcel>);
};

const isDone = ({ status }: Parcel): boolean => status === PACKAGE_STATUS.success || status === PACKAGE_STATUS.close;

export const receive = (order: Order, parcel: Parcel, now: number): void => {
  if (parcel.status !== PACKAGE_STATUS.shipped) return;
  Object.assign(parcel, { status: PACKAGE_STATUS.success, receiptTime: now });
  if (order.parcels.every(isDone)) order.status = ORDER_STATUS.success;
};

/** Fetches the pieces at their stalls, packs and sends them. */
export const beginPicking = (world: World, order: Order): void => {
  const { unprocessed, inStock, received } = PACKAGE_GOOD_STATUS;
  for (const parcel of order.parcels) {
    later(world, steps.fetching, () => setPieces(parcel, unprocessed, inStock));
    later(world, steps.fetched, () => setPieces(parcel, inStock, received));
    later(world, steps.shipped, (due) => {
      ship(order, parcel, due);
      later(world, TIME_TO_RECEIVE, (end) => receive(order, parcel, end), due);
    });
  }
};
