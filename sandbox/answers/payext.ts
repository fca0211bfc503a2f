import { pageOf } from '../world/paging';
import { refuse } from '../world/refuse';
import { createTopUp, openTopUpTrade } from '../world/topUps';
import { beginTransfer, findTransfer, reportTransfer, transfersOf, withdrawTransfer } from '../world/trade/transfers';
import { limits, sumWithdrawn, withdrawalsOf } from '../world/withdrawals';
import { signedIn, type Answers } from './answer';

export const payext: Answers<'payext'> = {
  getWithdraws: (world, query, caller) => {
    const statuses = query.statuses.split(',').map(Number);
    const asked = withdrawalsOf(world, signedIn(caller)).filter(({ status }) => statuses.includes(status));
    return pageOf(asked, query, ({ id, money, created, status, remark }) => ({ id, money, created, status, remark }));
  },
  getWithdrawState: (world, _params, caller) => {
    const { running, finished } = sumWithdrawn(world, signedIn(caller));
    return {
      approvalMoney: running,
      finishMoney: finished,
      identityAuthMaxMoney: limits.once,
      identityAuthTotalMoney: limits.total,
    };
  },
  createCharge: (world, { money }, caller) => {
    if (!Number.isInteger(money) || money < 1) refuse('充值金额有误');
    return { id: createTopUp(world, signedIn(caller), money) };
  },

  /** Pick-up orders are paid by a bank transfer outside the app. */
  createChargeOffline: (world, given, caller) => ({ id: beginTransfer(world, signedIn(caller), given).id }),
  /** For a transfer the buyer says here that it is made. Top-ups are paid through the payment centre. */
  payCharge: (world, { id }, caller) => {
    const user = signedIn(caller);
    const transfer = findTransfer(world, user, id);
    if (!transfer) return { tradeID: (openTopUpTrade(world, user, id) ?? refuse('充值单不存在')).record.id };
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
    if (!transfer || !withdrawTransfer(transfer)) refuse('转账已核实，不能撤回');
  },
};
