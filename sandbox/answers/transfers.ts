/*
 * Lets signed-in users begin a bank transfer for a charge, report it as paid, list their transfers
 * and withdraw one. Transfers are looked up under the caller's own account, so an id from another
 * account counts as unknown.
 */
import { beginTransfer, findTransfer, reportTransfer, transfersOf, withdrawTransfer } from '../world/trade/transfers';
import { pageOf } from '../world/paging';
import { refuse } from '../world/refuse';
import { withdrawals } from './wallet';
import { signedIn, type Answers } from './answer';

/** Pick-up orders are paid by a bank transfer outside the app. */
export const transfers: Answers<'payext'> = {
  createChargeOffline: (world, given, caller) => ({ id: beginTransfer(world, signedIn(caller), given).id }),
  /** Other charges are paid through the payment centre. */
  payCharge: (world, params, caller) => {
    const transfer = findTransfer(world, signedIn(caller), params.id);
    // An id that is no transfer goes on to the handler in `withdrawals`. If that is absent or
    // gives no answer, the reply is an empty object.
    if (!transfer) return withdrawals.payCharge?.(world, params, caller) ?? {};
    reportTransfer(world, transfer);
    return {};
  },
  getChargeList: (world, query, caller) => {
    const statuses = query.statuses.split(',').map(Number);
    const asked = transfersOf(world, signedIn(caller)).filter(
      ({ status, outAccount }) =>
        statuses.includes(status) && (!query.outAccount || outAccount === String(query.outAccount)),
    );
    return pageOf(asked, query, ({ id, status, outAccount }) => ({ id, status, outAccount }));
  },
  cancelChargeInApproval: (world, { id }, caller) => {
    const transfer = findTransfer(world, signedIn(caller), id);
    // The withdrawal itself happens inside this condition. The test for a missing transfer has to
    // stay first, and both failures get the same refusal.
    if (!transfer || !withdrawTransfer(transfer)) refuse('转账已核实，不能撤回');
  },
};
