import type { GoodsIndexQuery } from '@/framework/api/records/goodsSearch';
import type { Account } from '../accounts';
import { findGoods, type Goods } from './goods';
import { comparing, orderOf } from './goodsOrder';
import { searchGoods } from './searchGoods';
import type { World } from '../World';

interface Stream {
  goods: Goods[];
  /** The last goods returned so far: the next page continues after it. */
  lastID: string;
}

const PAGE_SIZE = 20;

/**
 * Mixes two lists: goods of the best-known stalls, and all others. Each page has half of each while both last. Pages
 * continue after a goods instead of an index, so that nothing repeats when goods are taken off the shelf meanwhile.
 */
export const waterfall = (
  world: World,
  search: GoodsIndexQuery,
  after: { popular?: string; regular?: string },
  user?: Account,
): { popular: Stream; regular: Stream; pageSize: number } => {
  const pageSize = Number(search.pageSize) || PAGE_SIZE;
  const compare = comparing(orderOf(search.sort, search.type, search.customOrder));
  const found = searchGoods(world, search, user);
  const rest = (isPopular: boolean, lastID = ''): Goods[] => {
    const last = findGoods(world, lastID);
    return found.filter((goods) => goods.stall.vipLevel > 1 === isPopular && (!last || compare(goods, last) > 0));
  };
  const [popular, regular] = [rest(true, after.popular), rest(false, after.regular)];
  const half = Math.ceil(pageSize / 2);
  const take = (goods: Goods[], others: Goods[], lastID = ''): Stream => {
    const taken = goods.slice(0, Math.max(half, pageSize - others.length));
    return { goods: taken, lastID: String(taken.at(-1)?.gid ?? lastID) };
  };
  return { popular: take(popular, regular, after.popular), regular: take(regular, popular, after.regular), pageSize };
};
