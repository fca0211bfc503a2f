/*
 * Opens the trades for the two fees of a return: the one for taking goods back and the one for the
 * video. Both go through openFeeTrade, which books the bills on payment and passes on what has to
 * happen when the app reports it. The report of the first fee is what schedules reviewReturn.
 */
import { BILL_BUSINESS_TYPE } from '@/framework/config/enums/orders';
import { RETURN_FEE_STATUS } from '@/framework/config/enums/orderStatus';
import type { Account } from '../../accounts';
import { later } from '../../schedule';
import { book } from '../../wallets';
import type { World } from '../../World';
import { openTrade, type Trade } from '../trades';
import type { Fee, Return } from './Return';
import { reviewReturn, STEP } from './returnSteps';

const openFeeTrade = (
  world: World,
  buyer: Account,
  { order }: Return,
  { money }: Fee,
  subject: string,
  { onPaid, onReported }: { onPaid?: () => void; onReported: () => void },
): Trade => {
  const given = { businessID: BILL_BUSINESS_TYPE.daifa, money, subject, body: order.code };
  const bookPayment = ({ record }: Trade): void => {
    const paid = { businessID: BILL_BUSINESS_TYPE.daifa, tradeID: record.id };
    // A payment from outside enters the wallet first, so 400 in and 400 out leave the balance
    // unchanged. The balance channel books only the second bill.
    if (record.channel !== 'balance') book(world, buyer, { ...paid, content: '支付宝付款转入', money });
    book(world, buyer, { ...paid, content: `代发订单 ${order.code} ${subject}`, money: 0 - money });
    onPaid?.();
  };
  return openTrade(world, buyer, given, bookPayment, onReported);
};

/** Due until the app has reported its payment. */
export const openReturnFeeTrade = (world: World, buyer: Account, record: Return): Trade =>
  openFeeTrade(world, buyer, record, record.fee, '退货费', {
    onReported: () => {
      // Only the first report counts, and none does once cancelReturn has set the fee to canceled.
      // Otherwise the fee would be added and the review scheduled again.
      if (record.fee.status !== RETURN_FEE_STATUS.unpaid) return;
      record.fee.status = RETURN_FEE_STATUS.paid;
      // Added rather than set, because one parcel can have several returns.
      record.parcel.returnFee += record.fee.money;
      later(world, STEP, (due) => reviewReturn(world, record, due));
    },
  });

/** Paid as soon as its trade is; the video is made when the app has reported that. */
export const openReturnVideoFeeTrade = (world: World, buyer: Account, record: Return): Trade =>
  openFeeTrade(world, buyer, record, record.videoFee, '退货视频费', {
    onPaid: () => {
      if (record.videoFee.status === RETURN_FEE_STATUS.unpaid) record.videoFee.status = RETURN_FEE_STATUS.paid;
    },
    onReported: () => {
      record.videoFee.status = RETURN_FEE_STATUS.finished;
      record.parcel.returnVideoFee += record.videoFee.money;
    },
  });
