/*
 * Moves a return through review, express number, take-back and completion, or cancels it on the
 * way. Scheduled steps look at the record's status or task again when they run, because the buyer
 * may have acted in between. The steps change entries and their pieces together, mostly through
 * setEntries. Completion and cancellation settle the money first and then let updateParcel decide
 * about the parcel.
 */
import type { Fen } from '@/framework/api/records/money';
import {
  APPLY_STATUS,
  PACKAGE_GOOD_STATUS,
  PACKAGE_STATUS,
  RETURN_APPLY_STATUS,
  RETURN_DETAIL_RETURN_STATUS,
  RETURN_DETAIL_REVIEW_STATUS,
  RETURN_FEE_STATUS,
} from '@/framework/config/enums/orderStatus';
import { later } from '../../schedule';
import type { World } from '../../World';
import type { Piece } from '../Order';
import { endOrder, receive } from '../teamWork';
import { payBack } from './Application';
import type { Return, ReturnEntry } from './Return';

/** Seconds that each step of the team takes. */
export const STEP = 10;
const DAY = 86400;
const BUYER_TIMEOUT = 7 * DAY;
/** The fee in fen for each piece that the team takes back to its stall. */
const FEE = 200;

/**
 * A return normally passes these in the order listed, up to applyCompleted; applyCancel can follow
 * any of the earlier ones.
 */
const { applyWait, applyAccepted, setExpress, applyProgress, applyCompleted, applyCancel } = RETURN_APPLY_STATUS;

export const returnFeeOf = (pieces: readonly unknown[]): Fen => pieces.length * FEE;

/**
 * A rejected entry still counts as running; only the two cancel values end it.
 */
const isRunning = ({ review }: ReturnEntry): boolean =>
  review !== RETURN_DETAIL_REVIEW_STATUS.cancel && review !== RETURN_DETAIL_REVIEW_STATUS.daifaCancel;

const setEntries = (record: Return, change: Partial<ReturnEntry>, piece: Partial<Piece> = {}): void => {
  for (const entry of record.entries.filter(isRunning)) {
    Object.assign(entry, change);
    Object.assign(entry.piece, piece);
  }
};

/** Updates the package after the return: the buyer has it again, or it is closed. */
const updateParcel = ({ order, parcel }: Return, now: number): void => {
  // A rejected piece holds the parcel as well, until its return is cancelled or completed.
  const isRunningYet = ({ applyStatus }: Piece): boolean =>
    applyStatus !== APPLY_STATUS.none &&
    applyStatus !== APPLY_STATUS.refundSuccess &&
    applyStatus !== APPLY_STATUS.returnSuccess;
  if (parcel.pieces.some(isRunningYet)) return;
  // No piece is in progress at this point, so anything but none means refunded or returned, and
  // the buyer keeps nothing.
  if (parcel.pieces.every(({ applyStatus }) => applyStatus !== APPLY_STATUS.none)) {
    parcel.status = PACKAGE_STATUS.close;
    return endOrder(order);
  }
  parcel.status = PACKAGE_STATUS.shipped;
  // The time for automatic receipt may have passed while the return was running; the parcel is
  // then received right away.
  if (now >= parcel.autoReceiptTime) receive(order, parcel, now);
};

/** The price of the returned goods, and the fee paid for withdrawn ones. */
const totalOf = ({ entries, fee }: Return): Fen => {
  // serviceFee and qcFee stay out of this sum, unlike in paidFor for refunds.
  const goods = entries.filter(isRunning).reduce((sum, { piece }) => sum + piece.price - piece.discount, 0);
  // Two pieces cost a fee of 400. If one is withdrawn and the other has a price of 5000 and a
  // discount of 500, the total is 4500 + 200 = 4700.
  return fee.status === RETURN_FEE_STATUS.paid ? goods + returnFeeOf(entries.filter((one) => !isRunning(one))) : goods;
};

/**
 * Does not look at the status itself. A caller has to make sure that the return is not completed
 * or cancelled yet, as takeBack does, or money is paid back twice.
 */
export const completeReturn = (world: World, record: Return, now = world.clock.now()): void => {
  const { fee } = record;
  setEntries(
    record,
    { progress: RETURN_DETAIL_RETURN_STATUS.success, isScanned: true },
    { status: PACKAGE_GOOD_STATUS.returned, applyStatus: APPLY_STATUS.returnSuccess },
  );
  Object.assign(record, { status: applyCompleted, total: totalOf(record) });
  // Has to follow totalOf, which includes the share of withdrawn pieces only while the fee is
  // marked as paid.
  if (fee.status === RETURN_FEE_STATUS.paid) fee.status = RETURN_FEE_STATUS.finished;
  payBack(world, record, record.total, '退货退款', now);
  updateParcel(record, now);
};

const takeBack = (world: World, record: Return, now: number): void => {
  if (record.status !== setExpress) return;
  record.status = applyProgress;
  setEntries(record, { isScanned: true, progress: RETURN_DETAIL_RETURN_STATUS.returning });
  // The return can still be cancelled during these seconds; the check on applyProgress then stops
  // the completion.
  later(world, STEP, (due) => record.status === applyProgress && completeReturn(world, record, due), now);
};

export const cancelReturn = (world: World, record: Return, now = world.clock.now()): void => {
  if (record.status === applyCompleted || record.status === applyCancel) return;
  for (const { piece } of record.entries.filter(isRunning)) {
    Object.assign(piece, { status: PACKAGE_GOOD_STATUS.shipped, applyId: '0', applyStatus: APPLY_STATUS.none });
  }
  // Comes after the loop over the pieces, because isRunning no longer finds these entries once
  // they are cancelled.
  for (const entry of record.entries.filter(isRunning)) entry.review = RETURN_DETAIL_REVIEW_STATUS.cancel;
  // Removing the task also stops the timer from setTask, which compares against it.
  Object.assign(record, { status: applyCancel, task: undefined });
  const { fee } = record;
  // The whole fee goes back, including the part for pieces withdrawn earlier, since
  // cancelReturnPieces paid nothing for them.
  if (fee.status === RETURN_FEE_STATUS.paid) payBack(world, record, fee.money, '退货费退回', now);
  fee.status = RETURN_FEE_STATUS.canceled;
  updateParcel(record, now);
};

/**
 * Moves no money itself: the fee for the withdrawn pieces comes back when the return is completed
 * or cancelled.
 */
export const cancelReturnPieces = (record: Return, ids: readonly string[]): void => {
  if (record.status === applyCompleted || record.status === applyCancel) return;
  for (const entry of record.entries.filter((one) => isRunning(one) && ids.includes(one.id))) {
    entry.review = RETURN_DETAIL_REVIEW_STATUS.cancel;
    Object.assign(entry.piece, { status: PACKAGE_GOOD_STATUS.shipped, applyId: '0', applyStatus: APPLY_STATUS.none });
  }
};

/** Sets the buyer's next step, for which they have a week. */
const setTask = (world: World, record: Return, node: 1 | 2, now: number): void => {
  // Status 1 is open, 2 is done. The callback compares the object itself, so a task that was
  // replaced or removed no longer cancels the return.
  const task = { node, status: 1 as const, invalidTime: now + BUYER_TIMEOUT };
  record.task = task;
  later(
    world,
    BUYER_TIMEOUT,
    (due) => record.task === task && task.status === 1 && cancelReturn(world, record, due),
    now,
  );
};

export const acceptReturn = (world: World, record: Return, now: number): void => {
  record.status = applyAccepted;
  setEntries(
    record,
    { review: RETURN_DETAIL_REVIEW_STATUS.agree },
    { status: PACKAGE_GOOD_STATUS.waitReturnGoods, applyStatus: APPLY_STATUS.waitReturn },
  );
  setTask(world, record, 2, now);
};

/**
 * The record's status stays at applyWait, so setReturnExpress ignores a refused return, and the
 * week set here ends in its cancellation.
 */
export const refuseReturn = (world: World, record: Return, remark: string, now: number): void => {
  setEntries(
    record,
    { review: RETURN_DETAIL_REVIEW_STATUS.reject, remark },
    { status: PACKAGE_GOOD_STATUS.returnGoodsReject, applyStatus: APPLY_STATUS.returnReject },
  );
  setTask(world, record, 1, now);
};

/** Reviews a return. It is refused if its reason or description contains "拒绝". */
export const reviewReturn = (world: World, record: Return, now: number): void => {
  if (record.status !== applyWait) return;
  const words = `${record.reason}${record.description}`;
  if (words.includes('拒绝')) refuseReturn(world, record, '吊牌已拆，档口不接受退货', now);
  else acceptReturn(world, record, now);
};

export const setReturnExpress = (world: World, record: Return, expressNo: string): void => {
  if (record.status !== applyAccepted && record.status !== setExpress) return;
  record.expressNo = expressNo;
  // An empty number is stored but starts nothing. A changed number replaces the old one without
  // scheduling a second takeBack.
  if (expressNo === '' || record.status === setExpress) return;
  record.status = setExpress;
  // Ends the buyer's week; otherwise its timer could still cancel a return whose goods are already
  // on their way.
  if (record.task) record.task.status = 2;
  setEntries(record, {}, { status: PACKAGE_GOOD_STATUS.goodsReturned, applyStatus: APPLY_STATUS.returning });
  later(world, STEP, (due) => takeBack(world, record, due));
};
