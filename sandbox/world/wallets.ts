import type { Fen } from '@/framework/api/records/money';
import type { BillItem } from '@/framework/api/records/wallet';
import { BILL_TYPE } from '@/framework/config/enums/orders';
import type { Account } from './accounts';
import { walletStory } from './walletStories';
import { areaOf, type World } from './World';

const DAY = 86400;

/** A transaction of a wallet, with the fields that it is filtered by. */
export interface Bill extends BillItem {
  balance: Fen;
  tradeID: string;
  /** The refund that it pays back. */
  refundLockID: string;
}

/** A user's money in fen. The balance is the sum of the bills. */
export interface Wallet {
  money: Fen;
  /** Reserved for a withdrawal. */
  freezeMoney: Fen;
  /** The balance of the old service, which the user has to move to the wallet. */
  old: Fen;
  /** The latest first. */
  bills: Bill[];
}

export type Booking = Pick<Bill, 'businessID' | 'content'> & Partial<Omit<Bill, 'id' | 'balance'>>;

const enter = (wallet: Wallet, owner: Account, booking: Booking, created: number): Bill => {
  const money = booking.money ?? 0;
  wallet.money += money;
  wallet.freezeMoney += booking.freezeMoney ?? 0;
  const bill: Bill = {
    money,
    freezeMoney: 0,
    type: money < 0 ? BILL_TYPE.out : BILL_TYPE.in,
    sourceRequestContent: '',
    tradeID: '',
    refundLockID: '',
    created,
    ...booking,
    id: `${owner.id}${String(wallet.bills.length + 1).padStart(6, '0')}`,
    balance: wallet.money,
  };
  wallet.bills.unshift(bill);
  return bill;
};

export const walletOf = areaOf((world: World, owner: Account): Wallet => {
  const { old = 0, changes } = walletStory(world, owner);
  const wallet: Wallet = { money: 0, freezeMoney: 0, old, bills: [] };
  for (const { daysAgo, ...booking } of changes) enter(wallet, owner, booking, world.clock.now() - daysAgo * DAY);
  return wallet;
});

/** Removes reserved money once a withdrawal is paid out. */
export const releaseFrozen = (world: World, owner: Account, money: Fen): void => {
  walletOf(world, owner).freezeMoney -= money;
};

/** All changes of a balance go through this. */
export const book = (world: World, owner: Account, booking: Booking, created = world.clock.now()): Bill =>
  enter(walletOf(world, owner), owner, booking, created);
