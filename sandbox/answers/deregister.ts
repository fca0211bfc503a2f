import { removeAccount } from '../world/accounts';
import { firms } from '../world/outsideAccounts';
import { refuse } from '../world/refuse';
import { ordersOf } from '../world/trade/orderBook';
import { orderTabs } from '../world/trade/orderTabs';
import { walletOf } from '../world/wallets';
import { signedIn, type Answers } from './answer';

/** The tabs with orders that aren't finished. */
const openTabs = orderTabs.filter(({ name }) => ['unpaid', 'waitDelivery', 'delivering'].includes(name));

/** Deletes an account if it has no money, no open orders and no linked outside logins. */
export const deregister: Answers<'user'>['deregister'] = (world, _params, caller) => {
  const user = signedIn(caller);
  const { money, freezeMoney, old } = walletOf(world, user);
  if (money + freezeMoney + old !== 0) refuse('账号余额不为0', 10201);
  if (ordersOf(world, user).some((order) => openTabs.some(({ holds }) => holds(order))))
    refuse('存在未完结的订单', 10202);
  if (firms.some((firm) => user[`is_active_${firm}`] === 1)) refuse('存在第三方授权登录', 10203);
  removeAccount(world, user);
};
