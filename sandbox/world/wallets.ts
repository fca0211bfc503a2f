import type { Account } from './accounts';
import { areaOf } from './World';

/** Somebody's money, in fen. */
export interface Wallet {
  money: number;
  /** Waits for a withdrawal. */
  freezeMoney: number;
  /** From before the wallet; its owner moves it over. */
  old: number;
}

const stories: Record<string, Partial<Wallet>> = {
  'buyer-full': { money: 268650, old: 3200 },
  'buyer-long': { money: 1250000 },
  'seller-one': { money: 86400 },
  'seller-many': { money: 940000 },
};

export const walletOf = areaOf((_world, { scenario }: Account): Wallet => ({
  money: 0,
  freezeMoney: 0,
  old: 0,
  ...stories[scenario],
}));
