import type { Fen } from '../../../../src/framework/api/records/money';
import { BILL_BUSINESS_TYPE } from '../../../../src/framework/config/enums/orders';
import {
  APPLY_STATUS,
  PACKAGE_GOOD_STATUS,
  PACKAGE_STATUS,
  RETURN_APPLY_STATUS,
  RETURN_DETAIL_RETURN_STATUS,
  RETURN_DETAIL_REVIEW_STATUS,
  RETURN_FEE_STATUS,
} from '../../../../src/framework/config/enums/orderStatus';
import type { Account } from '../../accounts';
import { later } from '../../schedule';
import { book } from '../../wallets';
import { area, type World } from '../../World';
import type { Order, Parcel, Piece } from '../Order';
import { nextId } from '../orderBook';
import { endOrder, receive } from '../teamWork';
import { openTrade, type Trade } from '../trades';
import type { Fee, Return, ReturnEntry } from './Return';

/** Seconds that each step of the team takes. */
const STEP = 10;
const DAY = 86400;
const PATIENCE = 7 * DAY;
/** Fen for each piece that the team carries back to its stall. */
const FEE = 200;

const { applyWait, applyAccepted, setExpress, applyProgress, applyCompleted, applyCancel } = RETURN_APPLY_STATUS;

const returns = area(() => new Map<string, Return>());

export const findReturn = (world: World, buyer: Account, id: string | undefined): Return | undefined => {
  const found = returns(world).get(String(id));
  return found?.order.buyer === buyer ? found : undefined;
};

export const returnFeeOf = (pieces: readonly unknown[]): Fen => pieces.length * FEE;

const isRunning = ({ review }: ReturnEntry): boolean =>
  review !== RETURN_DETAIL_REVIEW_STATUS.cancel && review !== RETURN_DETAIL_REVIEW_STATUS.daifaCancel;

const setEntries = (record: Return, change: Partial<ReturnEntry>, piece: Partial<Piece> = {}): void => {
  for (const entry of record.entries.filter(isRunning)) {
    Object.assign(entry, change);
    Object.assign(entry.piece, piece);
  }
};

/** The package is with the buyer again, or gone for good. */
const leaveParcel = ({ order, parcel }: Return, now: number): void => {
  const isRunningYet = ({ applyStatus }: Piece): boolean =>
    applyStatus !== APPLY_STATUS.none &&
    applyStatus !== APPLY_STATUS.refundSuccess &&
    applyStatus !== APPLY_STATUS.returnSuccess;
  if (parcel.pieces.some(isRunningYet)) return;
  if (parcel.pieces.every(({ applyStatus }) => applyStatus !== APPLY_STATUS.none)) {
    parcel.status = PACKAGE_STATUS.close;
    return endOrder(order);
  }
  parcel.status = PACKAGE_STATUS.shipped;
  if (now >= parcel.autoReceiptTime) receive(order, parcel, now);
};

/** The goods' price, and the fee's share of what was taken out. */
const totalOf = ({ entries, fee }: Return): Fen => {
  const goods = entries.filter(isRunning).reduce((sum, { piece }) => sum + piece.price - piece.discount, 0);
  return fee.status === RETURN_FEE_STATUS.paid ? goods + returnFeeOf(entries.filter((one) => !isRunning(one))) : goods;
};

export const completeReturn = (world: World, record: Return, now = world.clock.now()): void => {
  const { order, lockId, fee } = record;
  setEntries(
    record,
    { progress: RETURN_DETAIL_RETURN_STATUS.success, isScanned: true },
    { status: PACKAGE_GOOD_STATUS.returned, applyStatus: APPLY_STATUS.returnSuccess },
  );
  Object.assign(record, { status: applyCompleted, total: totalOf(record) });
  if (fee.status === RETURN_FEE_STATUS.paid) fee.status = RETURN_FEE_STATUS.finished;
  const content = `代发订单 ${order.code} 退货退款`;
  const paid = { businessID: BILL_BUSINESS_TYPE.daifa, tradeID: order.tradeId, refundLockID: lockId };
  book(world, order.buyer, { ...paid, content, money: record.total }, now);
  leaveParcel(record, now);
};

const takeBack = (world: World, record: Return, now: number): void => {
  if (record.status !== setExpress) return;
  record.status = applyProgress;
  setEntries(record, { isScanned: true, progress: RETURN_DETAIL_RETURN_STATUS.returning });
  later(world, STEP, (due) => record.status === applyProgress && completeReturn(world, record, due), now);
};

export const cancelReturn = (world: World, record: Return, now = world.clock.now()): void => {
  if (record.status === applyCompleted || record.status === applyCancel) return;
  for (const { piece } of record.entries.filter(isRunning)) {
    Object.assign(piece, { status: PACKAGE_GOOD_STATUS.shipped, applyId: '0', applyStatus: APPLY_STATUS.none });
  }
  for (const entry of record.entries.filter(isRunning)) entry.review = RETURN_DETAIL_REVIEW_STATUS.cancel;
  Object.assign(record, { status: applyCancel, task: undefined });
  const { fee, order, lockId } = record;
  if (fee.status === RETURN_FEE_STATUS.paid) {
    const paid = { businessID: BILL_BUSINESS_TYPE.daifa, tradeID: order.tradeId, refundLockID: lockId };
    book(world, order.buyer, { ...paid, content: `代发订单 ${order.code} 退货费退回`, money: fee.money }, now);
  }
  fee.status = RETURN_FEE_STATUS.canceled;
  leaveParcel(record, now);
};

export const cancelReturnPieces = (record: Return, ids: readonly string[]): void => {
  if (record.status === applyCompleted || record.status === applyCancel) return;
  for (const entry of record.entries.filter((one) => isRunning(one) && ids.includes(one.id))) {
    entry.review = RETURN_DETAIL_REVIEW_STATUS.cancel;
    Object.assign(entry.piece, { status: PACKAGE_GOOD_STATUS.shipped, applyId: '0', applyStatus: APPLY_STATUS.none });
  }
};

/** The buyer has a week for the next step. */
const setTask = (world: World, record: Return, node: 1 | 2, now: number): void => {
  const task = { node, status: 1 as const, invalidTime: now + PATIENCE };
  record.task = task;
  later(world, PATIENCE, (due) => record.task === task && task.status === 1 && cancelReturn(world, record, due), now);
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

export const refuseReturn = (world: World, record: Return, remark: string, now: number): void => {
  setEntries(
    record,
    { review: RETURN_DETAIL_REVIEW_STATUS.reject, remark },
    { status: PACKAGE_GOOD_STATUS.returnGoodsReject, applyStatus: APPLY_STATUS.returnReject },
  );
  setTask(world, record, 1, now);
};

/** Refuses whoever asks for it: a reason or description with "拒绝". */
const review = (world: World, record: Return, now: number): void => {
  if (record.status !== applyWait) return;
  const words = `${record.reason}${record.description}`;
  if (words.includes('拒绝')) refuseReturn(world, record, '吊牌已拆，档口不接受退货', now);
  else acceptReturn(world, record, now);
};

interface Wish {
  order: Order;
  parcel: Parcel;
  pieces: readonly Piece[];
  reason: string;
  description: string;
  isFilmed: boolean;
}

/** Takes an application without anything happening to it by itself. */
export const openReturn = (world: World, { pieces, isFilmed, ...wish }: Wish): Return => {
  const id = nextId(world);
  const filming = isFilmed ? wish.order.team.record.returnVideoFee : 0;
  const record: Return = {
    ...wish,
    id,
    lockId: `T${id}`,
    status: applyWait,
    total: 0,
    entries: pieces.map((piece) => ({
      id: nextId(world),
      piece,
      review: null,
      progress: RETURN_DETAIL_RETURN_STATUS.waitProcess,
      isScanned: false,
      remark: '',
    })),
    fee: { money: returnFeeOf(pieces), status: RETURN_FEE_STATUS.unpaid },
    videoFee: { money: filming, status: RETURN_FEE_STATUS.unpaid },
    expressNo: '',
  };
  returns(world).set(id, record);
  for (const piece of pieces) {
    Object.assign(piece, {
      applyId: id,
      applyStatus: APPLY_STATUS.returnApply,
      status: PACKAGE_GOOD_STATUS.returning,
    });
  }
  wish.parcel.status = PACKAGE_STATUS.return;
  return record;
};

/** Why the pieces can't go back; nothing, where the return runs. The team looks at it once its fee is paid. */
export const applyReturn = (world: World, wish: Wish): Return | string => {
  const { pieces, parcel } = wish;
  if (pieces.length === 0) return '请选择商品';
  if (pieces.some(({ applyStatus }) => applyStatus !== APPLY_STATUS.none)) return '商品已申请退货，请勿重复提交';
  if (parcel.status !== PACKAGE_STATUS.shipped && parcel.status !== PACKAGE_STATUS.return) {
    return '包裹状态已变化，不能申请退货';
  }
  return openReturn(world, wish);
};

export const setReturnExpress = (world: World, record: Return, expressNo: string): void => {
  if (record.status !== applyAccepted && record.status !== setExpress) return;
  record.expressNo = expressNo;
  if (expressNo === '' || record.status === setExpress) return;
  record.status = setExpress;
  if (record.task) record.task.status = 2;
  setEntries(record, {}, { status: PACKAGE_GOOD_STATUS.goodsReturned, applyStatus: APPLY_STATUS.returning });
  later(world, STEP, (due) => takeBack(world, record, due));
};

const payFee = (world: World, buyer: Account, record: Return, fee: Fee, subject: string, onPaid: () => void): Trade =>
  openTrade(
    world,
    buyer,
    { businessID: BILL_BUSINESS_TYPE.daifa, money: fee.money, subject, body: record.order.code },
    ({ record: trade }) => {
      if (fee.status !== RETURN_FEE_STATUS.unpaid) return;
      const paid = { businessID: BILL_BUSINESS_TYPE.daifa, tradeID: trade.id };
      if (trade.channel !== 'balance') book(world, buyer, { ...paid, content: '支付宝付款转入', money: fee.money });
      book(world, buyer, { ...paid, content: `代发订单 ${record.order.code} ${subject}`, money: 0 - fee.money });
      fee.status = RETURN_FEE_STATUS.paid;
      onPaid();
    },
  );

export const openReturnFeeTrade = (world: World, buyer: Account, record: Return): Trade =>
  payFee(world, buyer, record, record.fee, '退货费', () => {
    record.parcel.returnFee += record.fee.money;
    later(world, STEP, (due) => review(world, record, due));
  });

export const openReturnVideoFeeTrade = (world: World, buyer: Account, record: Return): Trade =>
  payFee(world, buyer, record, record.videoFee, '退货视频费', () => {
    record.parcel.returnVideoFee += record.videoFee.money;
  });
