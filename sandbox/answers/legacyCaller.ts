/*
 * Gives the answers about older orders their signed-in buyer, and one of that buyer's orders by
 * id.
 */
import type { Account } from '../world/accounts';
import { findLegacyOrder } from '../world/legacyOrders/legacyBook';
import type { LegacyOrder } from '../world/legacyOrders/LegacyOrder';
import { beginLegacyOrders } from '../world/legacyOrders/legacySteps';
import type { World } from '../world/World';
import { refuse } from '../world/refuse';
import { signedIn, type Caller } from './answer';

export const legacyBuyer = (world: World, caller: Caller): Account => {
  const buyer = signedIn(caller);
  // Must stay repeatable: one request can pass here more than once, as when feesFor looks up the
  // order and then its lines.
  beginLegacyOrders(world, buyer);
  return buyer;
};

/** Only finds the caller's own orders. */
export const ownLegacyOrder = (world: World, caller: Caller, id: string | undefined): LegacyOrder =>
  findLegacyOrder(world, legacyBuyer(world, caller), id) ?? refuse('订单不存在');
