/*
 * Refunds pieces that were not shipped, from the application to the money in the wallet and the
 * parcel's next status. applyRefund checks the request, openRefund marks the pieces, and the
 * scheduled review leads to completeRefund, at once or after collected goods have gone back to the
 * stall. cancelRefundOf can take pieces out while the refund is still waiting. Completion and full
 * withdrawal both end in updateParcel, which decides how the parcel continues.
 */
import type { Fen } from '@/framework/api/records/money';
import {
  APPLY_STATUS,
  CANCEL_USER_TYPE,
  GOOD_TYPE_ALIAS,
  PACKAGE_GOOD_STATUS,
  PACKAGE_STATUS,
  POSTAGE_APPLY_STATUS,
  REFUND_APPLY_STATUS,
  REFUND_DETAIL_STATUS,
} from '@/framework/config/enums/orderStatus';
import type { Account } from '../../accounts';
import { findSku } from '../../goods/skuLines';
import { refuse } from '../../refuse';
import { later } from '../../schedule';
import { area, type World } from '../../World';
import type { Parcel, Piece } from '../Order';
import { nextId } from '../savedOrders';
import { payBack, type ApplicationRequest } from './Application';
import { isDemandOpen } from './demands';
import { endOrder, process } from '../teamWork';
import type { Refund, RefundEntry } from './Refund';

/** Seconds for the team's review, and until a stall has taken back collected goods. */
const REVIEW_TIME = 15;
const TAKE_BACK_TIME = 10;

const refunds = area(() => new Map<string, Refund>());

export const findRefund = (world: World, buyer: Account, id: string | undefined): Refund | undefined => {
  const refund = refunds(world).get(String(id));
  // A refund of another buyer is treated like one that does not exist.
  return refund?.order.buyer === buyer ? refund : undefined;
};

export const allRefunds = (world: World): Refund[] => [...refunds(world).values()];

/** The amount that the buyer paid for one piece. */
export const paidFor = ({ price, discount, serviceFee, qcFee }: Piece): Fen => price - discount + serviceFee + qcFee;

const isRefunded = ({ applyStatus }: Piece): boolean => applyStatus === APPLY_STATUS.refundSuccess;
/**
 * Withdrawn entries stay in the list, so code that acts on the entries has to filter with this
 * first.
 */
const isRunning = ({ cancelledBy }: RefundEntry): boolean => cancelledBy === undefined;

const { unprocessed, pending, outOfStock, unShelves } = PACKAGE_GOOD_STATUS;
export const neverFetched: readonly PACKAGE_GOOD_STATUS[] = [unprocessed, pending, outOfStock, unShelves];

const restoreStock = (world: World, { piece: { ware }, takeStatus }: RefundEntry): void => {
  // Goes by the status from before the refund, because the piece itself already says refunded.
  // Gifts and boxes are skipped.
  if (ware.kind !== GOOD_TYPE_ALIAS.good || !neverFetched.includes(takeStatus)) return;
  const sku = findSku(world, ware.goods, ware.color, ware.size);
  if (sku) sku.num += 1;
};

/** If nothing is left to send, postage and video are refunded as well. */
const totalOf = ({ parcel, entries }: Refund): Fen => {
  const pieces = entries.filter(isRunning).reduce((sum, { piece }) => sum + paidFor(piece), 0);
  // Pieces from earlier refunds count too. With two pieces paid at 5000 and 3000, postage of 1000
  // and no video, refunding them one after the other gives 5000 and then 4000.
  return parcel.pieces.every(isRefunded) ? pieces + parcel.postage + parcel.videoFee : pieces;
};

/** Continues or closes the package. */
const updateParcel = (world: World, { order, parcel }: Refund): void => {
  // Another refund of this parcel is still running; the last one to finish decides.
  if (parcel.pieces.some(({ applyStatus }) => applyStatus === APPLY_STATUS.refunding)) return;
  if (parcel.pieces.every(isRefunded)) {
    parcel.status = PACKAGE_STATUS.close;
    if (parcel.demand) parcel.demand.status = POSTAGE_APPLY_STATUS.close;
    return endOrder(order);
  }
  if (isDemandOpen(parcel)) parcel.status = PACKAGE_STATUS.unpaid;
  else {
    parcel.status = PACKAGE_STATUS.paid;
    process(world, order, parcel);
  }
};

/** Refunds all pieces that weren't withdrawn. */
export const completeRefund = (world: World, refund: Refund, now = world.clock.now()): void => {
  // The scheduled step also arrives after the buyer has withdrawn every piece, and a second call
  // must not pay again.
  if (refund.status !== REFUND_APPLY_STATUS.applyWait) return;
  for (const entry of refund.entries.filter(isRunning)) {
    entry.detailStatus = REFUND_DETAIL_STATUS.success;
    Object.assign(entry.piece, { status: PACKAGE_GOOD_STATUS.refunded, applyStatus: APPLY_STATUS.refundSuccess });
    restoreStock(world, entry);
  }
  // Has to follow the loop, since totalOf reads the applyStatus set there to see whether the whole
  // parcel is refunded.
  Object.assign(refund, { status: REFUND_APPLY_STATUS.applyCompleted, total: totalOf(refund), completed: now });
  payBack(world, refund, refund.total, '退款', now);
  updateParcel(world, refund);
};

const review = (world: World, refund: Refund, now: number): void => {
  // Pieces that the team has already received go back first, and the whole refund waits for them:
  // it completes 15 + 10 = 25 seconds after the application instead of 15.
  const fetched = refund.entries.filter((one) => isRunning(one) && one.takeStatus === PACKAGE_GOOD_STATUS.received);
  if (fetched.length === 0) return completeRefund(world, refund, now);
  for (const entry of fetched) entry.detailStatus = REFUND_DETAIL_STATUS.returning;
  return later(world, TAKE_BACK_TIME, (due) => completeRefund(world, refund, due), now);
};

const canRefund = ({ status }: Parcel): boolean =>
  status === PACKAGE_STATUS.paid || status === PACKAGE_STATUS.refund || status === PACKAGE_STATUS.unpaid;

/** Creates a refund without scheduling its next step. */
export const openRefund = (world: World, { pieces, ...request }: ApplicationRequest): Refund => {
  const id = nextId(world);
  // takeStatus is copied before the loop below overwrites the status. Withdrawal and restocking
  // both depend on it.
  const entries = pieces.map((piece) => ({
    piece,
    takeStatus: piece.status,
    detailStatus: REFUND_DETAIL_STATUS.waitProcess,
    backoffRemark: '',
  }));
  const refund: Refund = {
    ...request,
    id,
    lockId: `R${id}`,
    status: REFUND_APPLY_STATUS.applyWait,
    total: 0,
    completed: 0,
    entries,
  };
  refunds(world).set(id, refund);
  for (const piece of pieces) {
    Object.assign(piece, {
      applyId: id,
      applyStatus: APPLY_STATUS.refunding,
      status: PACKAGE_GOOD_STATUS.refunding,
    });
  }
  request.parcel.status = PACKAGE_STATUS.refund;
  return refund;
};

export const applyRefund = (world: World, request: ApplicationRequest): Refund => {
  if (request.pieces.length === 0) refuse('请选择商品');
  if (request.pieces.some(({ applyStatus }) => applyStatus !== APPLY_STATUS.none))
    refuse('商品已申请退款，请勿重复提交');
  // A payTime of 0 means that the order is unpaid. A parcel already in a refund may get another
  // one for its other pieces.
  if (request.order.payTime === 0 || !canRefund(request.parcel)) refuse('包裹状态已变化，不能申请退款');
  const refund = openRefund(world, request);
  later(world, REVIEW_TIME, (due) => review(world, refund, due));
  return refund;
};

/** Withdraws pieces from a refund, which continue to be shipped. A refund without any left is closed. */
export const cancelRefundOf = (world: World, refund: Refund, ids: readonly string[]): void => {
  if (refund.status !== REFUND_APPLY_STATUS.applyWait) return;
  for (const entry of refund.entries.filter((one) => isRunning(one) && ids.includes(one.piece.id))) {
    entry.cancelledBy = CANCEL_USER_TYPE.User;
    // Puts the piece back where it was, even if that was received. The cleared applyStatus allows
    // a new application.
    Object.assign(entry.piece, { status: entry.takeStatus, applyId: '0', applyStatus: APPLY_STATUS.none });
  }
  // While other pieces remain, completeRefund will continue the parcel later.
  if (refund.entries.some(isRunning)) return;
  refund.status = REFUND_APPLY_STATUS.applyAutoCancel;
  updateParcel(world, refund);
};
