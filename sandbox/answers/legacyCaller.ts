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

/** Goes on unless there is a reason not to. */
export const unlessRefused = (reason: string | undefined): void => {
  if (reason) refuseLegacy(reason);
};

export const legacyBuyer = (world: World, caller: Caller): Account => {
  const buyer = signedIn(caller);
  beginLegacyOrders(world, buyer);
  return buyer;
};

/** Only the caller's own: other people's orders aren't there for them. */
export const ownLegacyOrder = (world: World, caller: Caller, id: string | undefined): LegacyOrder =>
  findLegacyOrder(world, legacyBuyer(world, caller), id) ?? refuseLegacy('订单不存在');
