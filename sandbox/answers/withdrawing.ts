import { CERTIFICATION_STATUS } from '@/framework/config/enums/orders';
import type { Account } from '../world/accounts';
import { certificationOf } from '../world/certifications';
import { sendCode, spendCode } from '../world/codes';
import {
  addWithdrawAccount,
  createWithdrawal,
  limits,
  openWithdrawalTrade,
  removeWithdrawAccount,
  sumWithdrawn,
  withdrawAccountsOf,
  withdrawRule,
} from '../world/withdrawals';
import { walletOf } from '../world/wallets';
import type { World } from '../world/World';
import { refuse } from '../world/refuse';
import { signedIn, type Answers, type Caller } from './answer';

const sendToPhone = (world: World, _params: unknown, caller: Caller): void => {
  const { tel } = signedIn(caller);
  if (!tel) refuse('账号未绑定手机号码');
  sendCode(world, tel);
};

const isCertified = (world: World, user: Account): boolean =>
  certificationOf(world, user, 0)?.status === CERTIFICATION_STATUS.success;

export const withdrawing: Answers<'pay'> = {
  getWithdrawAccounts: (world, _params, caller) => {
    const items = [...withdrawAccountsOf(world, signedIn(caller))];
    return { items, total: items.length };
  },
  sendAddWithdrawAccountCode: sendToPhone,
  sendRemoveWithdrawAccountCode: sendToPhone,
  addWithdrawAccount: (world, { type, account, name, verifyCode }, caller) => {
    const user = signedIn(caller);
    spendCode(world, user.tel, verifyCode);
    return addWithdrawAccount(world, user, { type, account, name }) ?? refuse('该支付宝账号已添加');
  },
  removeWithdrawAccount: (world, { id, verifyCode }, caller) => {
    const user = signedIn(caller);
    spendCode(world, user.tel, verifyCode);
    if (!removeWithdrawAccount(world, user, id)) refuse('提现账号不存在');
  },
  getWithdrawRules: () => ({ rules: [withdrawRule] }),
  createWithdrawOrder: (world, { money, withdrawAccountID }, caller) => {
    const user = signedIn(caller);
    const to = withdrawAccountsOf(world, user).find(({ id }) => id === String(withdrawAccountID));
    const { minMoney, maxMoney } = withdrawRule;
    if (!to) refuse('提现账号不存在');
    if (!Number.isInteger(money) || money < minMoney || money > maxMoney) refuse('提现金额有误');
    if (money > walletOf(world, user).money) refuse('余额不足');
    const { running, finished } = sumWithdrawn(world, user);
    if (!isCertified(world, user) && (money > limits.once || running + finished + money > limits.total))
      refuse('请先完成实名认证');
    return { id: createWithdrawal(world, user, money, to).id };
  },
  payWithdrawOrder: (world, { id }, caller) => {
    const trade = openWithdrawalTrade(world, signedIn(caller), id) ?? refuse('提现单不存在');
    return { tradeID: trade.record.id };
  },
};
