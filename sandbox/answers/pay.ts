import type { TradeStart } from '@/framework/api/records/trade';
import { BILL_BUSINESS_TYPE } from '@/framework/config/enums/orders';
import { alipayText } from '../world/trade/alipay';
import { findTrade, isOpen, payTrade, type Trade } from '../world/trade/trades';
import { walletOf } from '../world/wallets';
import type { World } from '../world/World';
import { refuse } from '../world/refuse';
import { signedIn, type Answers, type Caller } from './answer';
import { bills } from './bills';
import { payPassword } from './payPassword';
import { withdrawing } from './withdrawing';

const ownTrade = (world: World, id: string | undefined, caller: Caller): Trade => {
  const trade = findTrade(world, id);
  if (!trade || trade.payer !== signedIn(caller)) refuse('交易不存在');
  return trade;
};

const accountOf = (world: World, caller: Caller) => {
  const user = signedIn(caller);
  const { money, freezeMoney } = walletOf(world, user);
  return { money, freezeMoney, isSecret: user.payPassword !== '' };
};

const balance = { value: 'balance', label: '余额支付' } as const;
const alipay = { value: 'alipay', label: '支付宝支付' } as const;

/** A top-up can't be paid from the wallet, and a withdrawal is confirmed with the payment password. */
const channelsOf = ({ record }: Trade): TradeStart['channelList'] => {
  if (record.businessID === BILL_BUSINESS_TYPE.charge) return [alipay];
  return record.businessID === BILL_BUSINESS_TYPE.withdraw ? [balance] : [balance, alipay];
};

export const pay: Answers<'pay'> = {
  ...payPassword,
  ...withdrawing,
  ...bills,

  getAccountInfo: (world, _params, caller) => ({
    account: accountOf(world, caller),
    old: { money: walletOf(world, signedIn(caller)).old },
  }),

  initTrade: (world, { id }, caller) => ({
    account: accountOf(world, caller),
    channelList: channelsOf(ownTrade(world, id, caller)),
    trade: ownTrade(world, id, caller).record,
  }),
  getTrade: (world, { id }, caller) => ownTrade(world, id, caller).record,
  queryTrade: (world, { id }, caller) => ownTrade(world, id, caller).record,
  payByBalance: (world, { tradeID, pswd }, caller) => {
    const trade = ownTrade(world, tradeID, caller);
    const { payer, record } = trade;
    if (!isOpen(trade)) refuse('该交易已支付或已关闭');
    if (!payer.payPassword || payer.payPassword !== pswd) refuse('支付密码错误');
    if (walletOf(world, payer).money < record.money) refuse('余额不足');
    payTrade(world, trade, 'balance');
  },
  payByAlipay: (world, { tradeID }, caller) => {
    const trade = ownTrade(world, tradeID, caller);
    if (!isOpen(trade)) refuse('该交易已支付或已关闭');
    return { info: alipayText(trade) };
  },
};
