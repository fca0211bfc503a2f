import type { Account } from '../world/accounts';
import { findLegacyOrder } from '../world/legacyOrders/legacyBook';
import type { LegacyOrder } from '../world/legacyOrders/LegacyOrder';
import { beginLegacyOrders } from '../world/legacyOrders/legacySteps';
import type { World } from '../world/World';
import { Refusal, signedIn, type Caller } from './answer';

const REFUSED = 90000;

export const refuseLegacy = (reason: string): never => {
  throw new Refusal(REFUSED, reason);
};

/** Rejects the call if there is a reason to. */
export const unlessRefused = (reason: string | undefined): void => {
  if (reason) refuseLegacy(reason);
};

export const legacyBuyer = (world: World, caller: Caller): Account => {
  const buyer = signedIn(caller);
  beginLegacyOrders(world, buyer);
  return buyer;
};

/** Only finds the caller's own orders. */
export const ownLegacyOrder = (world: World, caller: Caller, id: string | undefined): LegacyOrder =>
  findLegacyOrder(world, legacyBuyer(world, caller), id) ?? refuseLegacy('订单不存在');
