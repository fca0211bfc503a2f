import { BILL_BUSINESS_TYPE } from '../../../../src/framework/config/enums/orders';
import { RETURN_FEE_STATUS } from '../../../../src/framework/config/enums/orderStatus';
import type { Account } from '../../accounts';
import { later } from '../../schedule';
import { book } from '../../wallets';
import type { World } from '../../World';
import { openTrade, type Trade } from '../trades';
import type { Fee, Return } from './Return';
import { reviewReturn, STEP } from './returnSteps';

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
    later(world, STEP, (due) => reviewReturn(world, record, due));
  });

export const openReturnVideoFeeTrade = (world: World, buyer: Account, record: Return): Trade =>
  payFee(world, buyer, record, record.videoFee, '退货视频费', () => {
    record.parcel.returnVideoFee += record.videoFee.money;
  });
