import { apiParser } from '../../src/framework/api/actionName';
import { apiMap } from '../../src/framework/api/apiMap';
import { removeAccount } from '../world/accounts';
import { firms } from '../world/outsideAccounts';
import { walletOf } from '../world/wallets';
import { refuse } from '../world/refuse';
import { signedIn, type Answers } from './answer';

const { getOrderNavsCount } = apiMap.orderv2;

/** The tabs with orders that aren't finished. */
const OPEN_TABS = ['unpaid', 'waitDelivery', 'delivering'];

/** Deletes an account if it has no money, no open orders and no linked outside logins. */
export const deregister: Answers<'user'>['deregister'] = async (world, _params, caller) => {
  const user = signedIn(caller);
  const { money, freezeMoney, old } = walletOf(world, user);
  if (money + freezeMoney + old !== 0) refuse('账号余额不为0', 10201);
  const { data } = await caller.call(`GET ${apiParser(getOrderNavsCount.url)}`, {});
  const { items } = data as { items: { name: string; count: number }[] };
  if (items.some(({ name, count }) => OPEN_TABS.includes(name) && count > 0)) refuse('存在未完结的订单', 10202);
  if (firms.some((firm) => user[`is_active_${firm}`] === 1)) refuse('存在第三方授权登录', 10203);
  removeAccount(world, user);
};
