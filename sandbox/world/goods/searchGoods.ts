import type { GoodsIndexQuery } from '@/framework/api/records/goodsSearch';
import type { Account } from '../accounts';
import { findGoods, goodsOfStall, type Goods } from './goods';
import { conditionsOf, type Condition } from './goodsConditions';
import { comparing, goodsInOrder, orderOf } from './goodsOrder';
import { findStall } from '../stalls/stalls';
import type { World } from '../World';

/** If a query lists goods or stalls, only those are searched. An empty list finds nothing. */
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

/** The goods that match a query, sorted. Goods off the shelf are included only if the query asks for them. */
export const searchGoods = (world: World, query: GoodsIndexQuery, user?: Account): Goods[] => {
  const { siteId, isShow, itemStatus = isShow === undefined ? [1] : [] } = query;
  const order = orderOf(query.sort, query.type, query.customOrder);
  const conditions = [...conditionsOf({ ...query, itemStatus }, { world, user, siteId }), onSite(query)];
  const candidates =
    named(world, query)?.toSorted(comparing(order)) ??
    goodsInOrder(world, query.filterBoolShould ? undefined : siteId, order);
  return candidates.filter((goods) => conditions.every((isMet) => isMet(goods)));
};
