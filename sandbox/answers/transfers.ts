import { beginTransfer, findTransfer, reportTransfer, transfersOf, withdrawTransfer } from '../world/trade/transfers';
import { pageOf } from '../world/paging';
import { Refusal, signedIn, type Answers } from './answer';

const REFUSED = 90000;

/** Orders that are picked up are paid by a transfer outside the app. */
export const transfers: Answers<'payext'> = {
  createChargeOffline: (world, given, caller) => ({ id: beginTransfer(world, signedIn(caller), given).id }),
  payCharge: (world, { id }, caller) => {
    const transfer = findTransfer(world, signedIn(caller), id);
    if (!transfer) throw new Refusal(REFUSED, '充值单不存在');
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
    if (!transfer || !withdrawTransfer(transfer)) throw new Refusal(REFUSED, '转账已核实，不能撤回');
  },
};
