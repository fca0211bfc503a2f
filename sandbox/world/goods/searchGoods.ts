import type { GoodsIndexQuery } from '../../../src/framework/api/records/goodsSearch';
import type { Account } from '../accounts';
import { findGoods, goodsOfStall, type Goods } from './goods';
import { conditionsOf, type Condition } from './goodsConditions';
import { comparing, goodsInOrder, orderOf } from './goodsOrder';
import { findStall } from '../stalls/stalls';
import type { World } from '../World';

/** Where a query names its goods or stalls, there is no need to look at all the others. An empty list names none. */
const named = (world: World, { gids, shopIDs }: GoodsIndexQuery): Goods[] | undefined => {
  if (gids) return gids.flatMap((gid) => findGoods(world, gid) ?? []);
  return shopIDs?.flatMap((sid) => {
    const stall = findStall(world, sid);
    return stall ? goodsOfStall(world, stall) : [];
  });
};

/** Some stalls sell on other sites as well. */
const onSite = ({ siteId, filterBoolShould }: GoodsIndexQuery): Condition => {
  const site = Number(siteId) || 0;
  const guests = new Set(filterBoolShould?.shopIDs.map(Number));
  return ({ stall }) => site === 0 || stall.zdid === site || guests.has(stall.sid);
};

/** Every goods that a query finds, in its order. Goods off the shelf come only where they are asked for. */
export const searchGoods = (world: World, query: GoodsIndexQuery, user?: Account): Goods[] => {
  const { siteId, isShow, itemStatus = isShow === undefined ? [1] : [] } = query;
  const order = orderOf(query.sort, query.type, query.customOrder);
  const conditions = [...conditionsOf({ ...query, itemStatus }, { world, user, siteId }), onSite(query)];
  const candidates =
    named(world, query)?.toSorted(comparing(order)) ??
    goodsInOrder(world, query.filterBoolShould ? undefined : siteId, order);
  return candidates.filter((goods) => conditions.every((isMet) => isMet(goods)));
};
