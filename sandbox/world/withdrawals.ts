import type { Fen } from '@/framework/api/records/money';
import type { WithdrawAccount, WithdrawOrder, WithdrawRule } from '@/framework/api/records/wallet';
import { BILL_BUSINESS_TYPE, BILL_TYPE, WITHDRAW_ORDER_STATUS } from '@/framework/config/enums/orders';
import type { Account } from './accounts';
import { later } from './schedule';
import { openTrade, type Trade } from './trade/trades';
import { book, releaseFrozen, walletOf } from './wallets';
import { areaOf, type World } from './World';

const { unpaid, underReview, processing, success } = WITHDRAW_ORDER_STATUS;

/** Seconds of a withdrawal's review, and of the bank transfer. */
const REVIEW = 20;
const TRANSFER = 20;
const FIRST_ID = 70000001;

export const withdrawRule: WithdrawRule = {
  id: '1',
  withdrawAccountType: '支付宝',
  minMoney: 100,
  maxMoney: 5000000,
  feePercent: 0.6,
  feeCap: 2500,
};

/** The limits without a certification: per withdrawal, and in total. */
export const limits: { once: Fen; total: Fen } = { once: 100000, total: 500000 };

export const withdrawAccountsOf = areaOf((_world, { scenario, tel, real_name }: Account): WithdrawAccount[] => {
  if (scenario !== 'buyer-full' && scenario !== 'buyer-long') return [];
  return [{ id: '1', type: '支付宝', account: tel, name: real_name, isDefault: 1 }];
});

export const addWithdrawAccount = (
  world: World,
  owner: Account,
  given: Pick<WithdrawAccount, 'type' | 'account' | 'name'>,
): WithdrawAccount | undefined => {
  const accounts = withdrawAccountsOf(world, owner);
  if (accounts.some(({ account }) => account === given.account)) return undefined;
  const id = String(Math.max(0, ...accounts.map((account) => Number(account.id))) + 1);
  const added: WithdrawAccount = { ...given, id, isDefault: accounts.length === 0 ? 1 : 0 };
  accounts.push(added);
  return added;
};

export const removeWithdrawAccount = (world: World, owner: Account, id: string): boolean => {
  const accounts = withdrawAccountsOf(world, owner);
  const place = accounts.findIndex((account) => account.id === String(id));
  if (place >= 0) accounts.splice(place, 1);
  return place >= 0;
};

/** The latest first. */
const orders = areaOf((_world, _owner: Account): (WithdrawOrder & { to: WithdrawAccount })[] => []);

export const withdrawalsOf = (world: World, owner: Account): WithdrawOrder[] => orders(world, owner);

export const sumWithdrawn = (world: World, owner: Account): { running: Fen; finished: Fen } => {
  const bills = walletOf(world, owner).bills.filter(({ businessID }) => businessID === BILL_BUSINESS_TYPE.withdraw);
  const all = bills.reduce((sum, { money }) => sum - money, 0);
  const running = orders(world, owner)
    .filter(({ status }) => status === underReview || status === processing)
    .reduce((sum, { money }) => sum + money, 0);
  return { running, finished: all - running };
};

/** Creates a withdrawal. No money moves until its owner confirms it with the payment password. */
export const createWithdrawal = (world: World, owner: Account, money: Fen, to: WithdrawAccount): WithdrawOrder => {
  const mine = orders(world, owner);
  const order = {
    id: `${FIRST_ID + mine.length}${owner.id}`,
    money,
    created: world.clock.now(),
    status: unpaid as WithdrawOrder['status'],
    remark: '',
    to,
  };
  mine.unshift(order);
  return order;
};

export const openWithdrawalTrade = (world: World, owner: Account, id: string): Trade | undefined => {
  const order = orders(world, owner).find((one) => one.id === String(id));
  if (!order) return undefined;
  const { money, to } = order;
  const content = `提现到支付宝 ${to.account.replace(/^(.{3}).*(.{4})$/, '$1****$2')}`;
  const given = { businessID: BILL_BUSINESS_TYPE.withdraw, money, subject: '余额提现', body: content };
  return openTrade(world, owner, given, ({ record }) => {
    // Already confirmed by another trade.
    if (order.status !== unpaid) return;
    order.status = underReview;
    const type = BILL_TYPE.outFreeze;
    const tradeID = record.id;
    book(world, owner, { businessID: record.businessID, type, tradeID, content, money: 0 - money, freezeMoney: money });
    later(world, REVIEW, (due) => {
      order.status = processing;
      later(world, TRANSFER, () => end(world, owner, order), due);
    });
  });
};

const end = (world: World, owner: Account, order: WithdrawOrder): void => {
  order.status = success;
  releaseFrozen(world, owner, order.money);
};
