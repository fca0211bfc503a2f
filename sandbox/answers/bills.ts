/*
 * Answers the wallet's bill list and its filter labels, moves the balance of the older account
 * into the wallet, and lists that older account's payments. Both lists work alike: they take the
 * signed-in user's records, filter them by the query, then let pageOf cut a page and drop the
 * fields that serve only the filters. The move is the one answer here that changes the world.
 */
import { BILL_BUSINESS_TYPE, BILL_TYPE } from '@/framework/config/enums/orders';
import { oldBillsOf, oldBillKinds, oldBillStates } from '../world/oldBills';
import { pageOf } from '../world/paging';
import { book, walletOf } from '../world/wallets';
import { signedIn, type Answers } from './answer';

const { daifa, charge, withdraw, transform } = BILL_BUSINESS_TYPE;

export const bills: Answers<'pay'> = {
  getBills: (world, query, caller) => {
    const { businessID, type, tradeID, sourceRequestIDS } = query;
    // A filter that is left out lets every bill through. A sourceRequestIDS list that is present
    // but empty still counts as a filter, and no bill matches it.
    const asked = walletOf(world, signedIn(caller)).bills.filter(
      (bill) =>
        (!businessID || bill.businessID === businessID) &&
        (!type || bill.type === type) &&
        (!tradeID || bill.tradeID === String(tradeID)) &&
        (!sourceRequestIDS || sourceRequestIDS.map(String).includes(bill.refundLockID)),
    );
    return pageOf(asked, query, ({ tradeID: _tradeID, refundLockID: _refundLockID, ...bill }) => bill);
  },
  queryBusiness: () => ({
    business: [
      { id: daifa, name: '代发' },
      { id: charge, name: '充值' },
      { id: withdraw, name: '提现' },
      { id: transform, name: '转账' },
    ],
    statement: [
      { type: BILL_TYPE.in, name: '收入' },
      { type: BILL_TYPE.out, name: '支出' },
      { type: BILL_TYPE.outFreeze, name: '提现中支出' },
    ],
  }),
  transportOldBalance: (world, _params, caller) => {
    const user = signedIn(caller);
    const wallet = walletOf(world, user);
    const money = wallet.old;
    // With nothing left to move no bill is booked, so a repeated call adds no second one. The
    // amount is read before the field is set to 0, because book still needs it.
    if (money === 0) return;
    wallet.old = 0;
    book(world, user, { businessID: transform, content: '旧账户余额转入', money });
  },
};

/** The bills of the service that preceded the wallet. */
export const oldBills: Answers<'user'> = {
  getPayment: (world, query, caller) => {
    const { type = 'all', audit_status = 'all' } = query;
    const asked = oldBillsOf(world, signedIn(caller)).filter(
      (bill) => (type === 'all' || bill.type === type) && (audit_status === 'all' || bill.status === audit_status),
    );
    const { items, total } = pageOf(asked, query, ({ status: _status, ...bill }) => bill);
    return { items: [{ list: items }], pageInfo: { total } };
  },
  getPaymentNav: () => oldBillKinds,
  getPaymentStatus: () => oldBillStates,
};
