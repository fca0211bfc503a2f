/*
 * Lets a buyer pay the additional postage requested for a parcel, after which the team continues
 * with it. Payment and report are separate: onPaid books the bills, while hasPaid runs on the
 * report and hands the parcel to process.
 */
import { BILL_BUSINESS_TYPE } from '@/framework/config/enums/orders';
import { PACKAGE_STATUS, POSTAGE_APPLY_STATUS } from '@/framework/config/enums/orderStatus';
import type { Account } from '../../accounts';
import { book } from '../../wallets';
import type { World } from '../../World';
import type { Order, Parcel } from '../Order';
import { savedOrders } from '../savedOrders';
import { process } from '../teamWork';
import { openTrade, type Trade } from '../trades';

/* Additional postage that a team requests after weighing a package. */

export const isDemandOpen = ({ demand }: Parcel): boolean =>
  demand?.status === POSTAGE_APPLY_STATUS.wait || demand?.status === POSTAGE_APPLY_STATUS.confirm;

const hasPaid = (world: World, order: Order, parcel: Parcel): void => {
  const { demand } = parcel;
  if (!demand) return;
  demand.status = POSTAGE_APPLY_STATUS.paid;
  parcel.status = PACKAGE_STATUS.paid;
  order.transferred += demand.money;
  // Comes last, so that the team's work starts from a parcel that is already marked as paid.
  process(world, order, parcel);
};

/** Undefined if there is nothing to pay. */
export const openDemandTrade = (world: World, buyer: Account, id: string): Trade | undefined => {
  for (const order of savedOrders(world)) {
    const parcel = order.parcels.find(({ demand }) => demand?.id === id);
    // A demand that is still in wait counts as open but gives no trade; it has to be confirmed
    // first.
    if (order.buyer !== buyer || parcel?.demand?.status !== POSTAGE_APPLY_STATUS.confirm) continue;
    const { money } = parcel.demand;
    const given = { businessID: BILL_BUSINESS_TYPE.daifa, money, subject: '运费差价', body: order.code };
    const onPaid = ({ record }: Trade): void => {
      const paid = { businessID: BILL_BUSINESS_TYPE.daifa, tradeID: record.id };
      // Money from outside is booked in and out again: +650 and -650 leave the balance as it was.
      // A payment from the balance books only the -650.
      if (record.channel !== 'balance') book(world, buyer, { ...paid, content: '支付宝付款转入', money });
      book(world, buyer, { ...paid, content: `代发订单 ${order.code} 补运费差价`, money: 0 - money });
    };
    // Checked again at the report: after an earlier report, or a refund that closed the demand,
    // nothing changes.
    return openTrade(world, buyer, given, onPaid, () => isDemandOpen(parcel) && hasPaid(world, order, parcel));
  }
  return undefined;
};
