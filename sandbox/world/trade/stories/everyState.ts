/*
 * Lists the orders of one scenario, each with its age, its size and, where it has a history, a
 * tell function that plays it. The histories join steps from events with the helpers here, which
 * open refunds, returns and demands through the functions that other orders use too. Order matters
 * within a history: paid resets the states of parcels and pieces, so it comes before whatever
 * changes them further.
 */
import {
  CANCEL_USER_TYPE,
  ORDER_STATUS,
  PACKAGE_GOOD_STATUS,
  PACKAGE_STATUS,
  POSTAGE_APPLY_STATUS,
  RETURN_APPLY_STATUS,
  RETURN_DETAIL_RETURN_STATUS,
  RETURN_FEE_STATUS,
} from '@/framework/config/enums/orderStatus';
import { later } from '../../schedule';
import type { Return } from '../afterSale/Return';
import { completeRefund, openRefund, paidFor } from '../afterSale/refunds';
import { openReturn } from '../afterSale/returns';
import { acceptReturn, cancelReturn, completeReturn, refuseReturn } from '../afterSale/returnSteps';
import { paymentOf } from '../amounts';
import { nextId } from '../savedOrders';
import { ship } from '../teamWork';
import { beginTransfer } from '../transfers';
import { after, billed, fetched, firstParcel, paid, piecesOf, received, sent, setPiece, split } from './events';
import type { Plot, Scene } from './oldOrders';

const MINUTE = 60;
const HOUR = 3600;
const DAY = 86400;

/**
 * Takes the first pieces of the whole order but names only the first parcel, so it suits orders
 * that haven't been split.
 */
const refund = (scene: Scene, count: number, reason: string) => {
  const { world, order } = scene;
  const pieces = piecesOf(scene).slice(0, count);
  return openRefund(world, { order, parcel: firstParcel(scene), pieces, reason, description: '' });
};

/**
 * Builds a history that pays and ships the order, opens a return for its first two pieces at most,
 * and leaves the rest to tell. It uses openReturn, so no next step is scheduled and the return
 * stays where tell puts it. An order of four pieces keeps two that aren't returned.
 */
const returned =
  (tell: (record: Return, scene: Scene) => void) =>
  (scene: Scene): void => {
    after(paid, sent)(scene);
    const { world, order } = scene;
    const pieces = piecesOf(scene).slice(0, 2);
    const given = { reason: '尺码不合适', description: '偏小一码', hasVideo: false };
    tell(openReturn(world, { order, parcel: firstParcel(scene), pieces, ...given }), scene);
  };

const demanded =
  (status: POSTAGE_APPLY_STATUS) =>
  (scene: Scene): void => {
    after(paid, fetched)(scene);
    const { world, now } = scene;
    const demand = { id: nextId(world), money: 650, status, until: now + DAY };
    // The parcel goes back to unpaid while the order stays paid. It holds the same demand object
    // as the timer below, so the timer's change shows on the parcel.
    Object.assign(firstParcel(scene), { status: PACKAGE_STATUS.unpaid, demand });
    if (status === POSTAGE_APPLY_STATUS.wait) {
      later(world, 10, () => {
        // Confirms the demand only if nothing else has changed its status in those 10 seconds.
        if (demand.status === POSTAGE_APPLY_STATUS.wait) demand.status = POSTAGE_APPLY_STATUS.confirm;
      });
    }
  };

/**
 * Does to a scene what close in payOrder does to an order, and likewise gives the parcels the
 * order's status value.
 */
const closed =
  (status: typeof ORDER_STATUS.activeCancel | typeof ORDER_STATUS.timeoutCancel) =>
  ({ order }: Scene): void => {
    order.status = status;
    for (const parcel of order.parcels) parcel.status = status;
  };

/**
 * Marks the fee as paid without booking anything in the wallet.
 */
const payFee = ({ fee }: Return): void => {
  fee.status = RETURN_FEE_STATUS.paid;
};

/** One order for every state that a buyer can meet, the latest first. */
export const everyState: readonly Plot[] = [
  { age: 5 * MINUTE, lines: 2, each: 2 },
  {
    age: 29 * MINUTE,
    // Leaves the buyer one minute to pay. payExpireTime and the timer have to use the same delay,
    // and the status check spares an order that was paid or cancelled in time.
    tell: ({ world, order, now }) => {
      order.payExpireTime = now + MINUTE;
      later(world, MINUTE, () => {
        if (order.status === ORDER_STATUS.unpaid) closed(ORDER_STATUS.timeoutCancel)({ world, order, now });
      });
    },
  },
  {
    age: HOUR,
    lines: 5,
    each: 2,
    tell: after(paid, ({ order, now }) => {
      order.remark = { text: 'A207 只剩最后两件，颜色有轻微色差，介意请联系我们', time: now - MINUTE, isRead: false };
    }),
  },
  {
    age: 2 * HOUR,
    tell: after(paid, ({ order }) => {
      // Comes after paid, which would set the status back. Without parcels paymentOf gives 0 for
      // this order, yet the waitDelivery tab still holds it.
      Object.assign(order, { status: ORDER_STATUS.paidWithNoPackage, parcels: [] });
    }),
  },
  {
    age: 5 * HOUR,
    lines: 2,
    each: 2,
    // Wrapped in a function because scene.now isn't known while this list is being built.
    tell: (scene) =>
      after(
        paid,
        setPiece(0, {
          status: PACKAGE_GOOD_STATUS.outOfStock,
          predictHasTime: scene.now + 2 * DAY,
          remark: '工厂补货中',
        }),
        // The stall expects new stock; the team hasn't collected it yet.
        setPiece(2, { predictHasTime: scene.now + 3 * DAY }),
      )(scene),
  },
  {
    age: 6 * HOUR,
    lines: 2,
    tell: after(
      paid,
      fetched,
      setPiece(0, { status: PACKAGE_GOOD_STATUS.cancelPickup, remark: '档口已停产，无法拿货' }),
    ),
  },
  { age: 8 * HOUR, each: 2, tell: demanded(POSTAGE_APPLY_STATUS.wait) },
  { age: 9 * HOUR, each: 3, tell: demanded(POSTAGE_APPLY_STATUS.confirm) },
  { age: 1.5 * DAY, lines: 2, each: 2, tell: after(paid, sent) },
  {
    age: 2 * DAY,
    lines: 3,
    each: 2,
    tell: after(paid, split, (scene) => {
      // Ships only the first half. The second parcel copied the paid status in split and is still
      // waiting.
      ship(scene.order, firstParcel(scene), scene.now - DAY);
    }),
  },
  { age: 6 * DAY, each: 2, tell: after(paid, sent, received) },
  { age: 7 * DAY, tell: closed(ORDER_STATUS.activeCancel) },
  { age: 8 * DAY, tell: closed(ORDER_STATUS.timeoutCancel) },
  { age: 3 * HOUR, lines: 2, each: 2, tell: after(paid, (scene) => void refund(scene, 2, '多拍/拍错')) },
  {
    age: 3 * DAY,
    lines: 2,
    tell: after(paid, (scene) => {
      // The amount left out must belong to the piece that is refunded below, so both take the
      // first one.
      billed(
        scene,
        piecesOf(scene)
          .slice(0, 1)
          .reduce((sum, piece) => sum + paidFor(piece), 0),
      );
      completeRefund(scene.world, refund(scene, 1, '档口缺货'));
    }),
  },
  {
    age: 4 * HOUR,
    lines: 3,
    tell: after(paid, (scene) => {
      // Gives one refund three different entries: the first cancelled by the user, the second by
      // Daifa with a remark, the third as openRefund made it.
      const [mine, theirs] = refund(scene, 3, '电商客户取消订单').entries;
      if (mine) mine.cancelledBy = CANCEL_USER_TYPE.User;
      if (theirs) Object.assign(theirs, { cancelledBy: CANCEL_USER_TYPE.Daifa, backoffRemark: '已经拿到货，今天发出' });
    }),
  },
  { age: 4 * DAY, lines: 2, each: 2, tell: returned(() => undefined) },
  {
    age: 4.2 * DAY,
    each: 2,
    tell: returned((record, { world, now }) => {
      // A return is reviewed once its fee is paid, so the fee is settled before the refusal.
      payFee(record);
      refuseReturn(world, record, '吊牌已拆，档口不接受退货', now);
    }),
  },
  {
    age: 4.4 * DAY,
    each: 2,
    tell: returned((record, { world, now }) => {
      payFee(record);
      acceptReturn(world, record, now);
    }),
  },
  {
    age: 4.6 * DAY,
    each: 2,
    tell: returned((record, { world, now }) => {
      payFee(record);
      acceptReturn(world, record, now);
      // Follows acceptReturn so that these values are the ones that remain.
      Object.assign(record, { status: RETURN_APPLY_STATUS.setExpress, expressNo: 'SF1234567890', task: undefined });
    }),
  },
  {
    age: 4.8 * DAY,
    each: 2,
    tell: returned((record, { world, now }) => {
      payFee(record);
      acceptReturn(world, record, now);
      Object.assign(record, { status: RETURN_APPLY_STATUS.applyProgress, expressNo: 'SF1234567891', task: undefined });
      for (const entry of record.entries) {
        // The entries carry their own progress, so they are moved on together with the record's
        // status.
        Object.assign(entry, { isScanned: true, progress: RETURN_DETAIL_RETURN_STATUS.returning });
      }
    }),
  },
  {
    age: 5 * DAY,
    lines: 2,
    each: 2,
    tell: returned((record, scene) => {
      record.fee.status = RETURN_FEE_STATUS.finished;
      // Leaves out price less discount for each returned piece, without service or check fees: two
      // pieces at 3000 with 100 off give 5800.
      billed(
        scene,
        record.entries.reduce((sum, { piece }) => sum + piece.price - piece.discount, 0),
      );
      acceptReturn(scene.world, record, scene.now);
      // Sets no status, unlike the two histories above, because completeReturn takes the return on
      // from here.
      Object.assign(record, { expressNo: 'SF1234567892', task: undefined });
      completeReturn(scene.world, record);
    }),
  },
  { age: 5.2 * DAY, each: 2, tell: returned((record, { world }) => cancelReturn(world, record)) },
  { age: 20 * MINUTE, each: 2, isPickUp: true },
  {
    age: 25 * MINUTE,
    isPickUp: true,
    // The transfer hasn't been checked yet.
    tell: ({ world, order }) => {
      // Nothing here marks the order as paid. The transfer carries the order's id in outAccount
      // and its full amount.
      const given = { inName: '自提-支付宝收款', inAccount: '', outPhone: '', outName: '', outAccount: order.id };
      beginTransfer(world, order.buyer, { ...given, money: paymentOf(order) }).status = 5;
    },
  },
  { age: 26 * HOUR, each: 2, isPickUp: true, tell: after(paid, fetched) },
  {
    age: 7 * HOUR,
    tell: after(paid, ({ order }) => {
      Object.assign(order, { source: '105', outOrderId: '6920381745520183', expressCompanyName: '通用面单（中通）' });
      // Runs after the order's company name has been replaced, so that the parcels get the new
      // one.
      for (const parcel of order.parcels) parcel.expressCompany = order.expressCompanyName;
    }),
  },
  { age: 10 * HOUR, lines: 3, each: 2, hasGifts: true, tell: after(paid, fetched) },
  { age: 11 * HOUR, zdid: 48, lines: 2, each: 10, tell: paid },
];
