import type { Account } from './accounts';
import { area, type World } from './World';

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

const wallets = area(() => new Map<number, Wallet>());

export const walletOf = (world: World, { id, scenario }: Account): Wallet => {
  const wallet = wallets(world).get(id) ?? { money: 0, freezeMoney: 0, old: 0, ...stories[scenario] };
  wallets(world).set(id, wallet);
  return wallet;
};
