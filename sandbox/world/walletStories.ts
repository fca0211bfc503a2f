import type { Fen } from '@/framework/api/records/money';
import { BILL_BUSINESS_TYPE } from '@/framework/config/enums/orders';
import type { Account } from './accounts';
import type { Throws } from './dice';
import type { World } from './World';

interface Change {
  daysAgo: number;
  businessID: BILL_BUSINESS_TYPE;
  content: string;
  money: Fen;
}

interface Story {
  money: Fen;
  /** The balance of the old service. */
  old?: Fen;
  /** The number of days with bills; by default there is a single bill. */
  days?: number;
}

const stories: Record<string, Story> = {
  'buyer-full': { money: 268650, old: 3200, days: 118 },
  'buyer-long': { money: 1250000, days: 700 },
  'seller-one': { money: 86400 },
  'seller-many': { money: 940000 },
};

const { daifa, charge, withdraw, transform } = BILL_BUSINESS_TYPE;
const STEP = 3;
const LOW = 60000;

const topUp = (daysAgo: number, money: Fen): Change => ({ daysAgo, businessID: charge, content: '支付宝充值', money });

/** The transactions of one day of a busy buyer. */
const day = (throws: Throws, daysAgo: number, money: Fen): Change[] => {
  const code = `GZ${10000000 + daysAgo * 37}`;
  const pieces = throws.between(2, 9);
  const cost = pieces * throws.between(3900, 7900);
  const payment = { daysAgo, businessID: daifa, content: `支付订单 ${code}，共 ${pieces} 件`, money: -cost };
  const back = Math.floor(cost / pieces);
  const changes = money - cost < LOW ? [topUp(daysAgo, 200000), payment] : [payment];
  const turn = daysAgo % (STEP * 5);
  if (turn === STEP) changes.push({ daysAgo, businessID: daifa, content: `订单 ${code} 缺货退款`, money: back });
  if (turn === 2 * STEP) changes.push({ daysAgo, businessID: daifa, content: `订单 ${code} 退货退款`, money: back });
  return changes;
};

const sumOf = (changes: readonly Change[]): Fen => changes.reduce((sum, { money }) => sum + money, 0);

/** A wallet's initial transactions, the oldest first. They add up to the scenario's balance. */
export const walletStory = (world: World, { scenario }: Account): { old?: Fen; changes: Change[] } => {
  const { money = 0, old, days = 0 } = stories[scenario] ?? {};
  const throws = world.dice.row('wallet', scenario);
  const changes: Change[] = [];
  for (let daysAgo = days; daysAgo > STEP; daysAgo -= STEP) {
    if (daysAgo === days) changes.push({ daysAgo, businessID: transform, content: '旧账户余额转入', money: 150000 });
    changes.push(...day(throws, daysAgo, sumOf(changes)));
  }
  const rest = money - sumOf(changes);
  if (rest > 0) changes.push(topUp(1, rest));
  if (rest < 0) changes.push({ daysAgo: 1, businessID: withdraw, content: '提现到支付宝 138****0001', money: rest });
  return { old, changes };
};
