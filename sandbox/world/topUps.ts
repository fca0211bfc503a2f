/*
 * Keeps the top-ups that each account has started and opens the trade that pays for one.
 * createTopUp has to come first, since openTopUpTrade looks up the amount by id and returns
 * undefined for an id that this owner does not have. The wallet is credited in the callback given
 * to openTrade.
 */
import type { Fen } from '@/framework/api/records/money';
import { BILL_BUSINESS_TYPE } from '@/framework/config/enums/orders';
import type { Account } from './accounts';
import { openTrade, type Trade } from './trade/trades';
import { book } from './wallets';
import { areaOf, type World } from './World';

const FIRST_ID = 40000001;

/** Top-ups that users have started. */
const topUps = areaOf((_world, _owner: Account): { id: string; money: Fen }[] => []);

export const createTopUp = (world: World, owner: Account, money: Fen): string => {
  const mine = topUps(world, owner);
  // For an account with the id 7, the first top-up is 400000017 and the next 400000027.
  const id = `${FIRST_ID + mine.length}${owner.id}`;
  mine.push({ id, money });
  return id;
};

export const openTopUpTrade = (world: World, owner: Account, id: string): Trade | undefined => {
  const topUp = topUps(world, owner).find((one) => one.id === String(id));
  if (!topUp) return undefined;
  const { money } = topUp;
  const businessID = BILL_BUSINESS_TYPE.charge;
  return openTrade(world, owner, { businessID, money, subject: '余额充值', body: '支付宝充值' }, ({ record }) => {
    book(world, owner, { businessID, tradeID: record.id, content: '支付宝充值', money });
  });
};
