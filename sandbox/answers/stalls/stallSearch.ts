import type { StallLookupQuery, StallSearchQuery } from '@/framework/api/records/stall';
import type { Goods } from '../../world/goods/goods';
import { searchGoods } from '../../world/goods/searchGoods';
import { searchStalls } from '../../world/stalls/searchStalls';
import { seedOf, shuffle } from '../../world/shuffle';
import type { Stall } from '../../world/stalls/stalls';
import type { World } from '../../world/World';
import { refuse } from '../../world/refuse';

/** The query that two calls share. */
type StallsAsked = Omit<StallSearchQuery, 'sort'> & { sort?: string };

const listOf = <Value>(given: Value | Value[] | undefined): Value[] =>
  [given ?? []].flat().filter((value) => value !== '') as Value[];

/** The stalls of a market search, in the order that it asks for. */
export const foundStalls = (world: World, asked: StallsAsked, device: string): Stall[] => {
  const { page, pageSize: _size, ...query } = asked;
  const stalls = searchStalls(world, {
    zdid: query.zdid,
    keyword: query.keyword,
    isFlagship: Boolean(query.is_flagship),
    isGold: Boolean(query.is_gold),
    categories: listOf(query.main_cate_ids),
    marketIds: listOf(query.market_ids),
    floorIds: listOf(query.floor_ids),
    services: listOf(query.service),
  });
  if (query.isRandom) {
    return shuffle(world, stalls, seedOf(world, `${device} ${JSON.stringify(query)}`, page), ({ sid }) => sid);
  }
  return stalls.toSorted((one, other) => other.sold - one.sold);
};

/** Stalls by id, or those of a site. An empty list of ids names none. */
export const lookedUpStalls = (world: World, query: StallLookupQuery): Stall[] => {
  // The site must be a text, although the app's calls are typed with a number.
  if (typeof query.zdid === 'number') refuse('站点参数错误');
  if (query.sids === '') return [];
  return searchStalls(world, {
    zdid: query.zdid,
    sids: query.sids?.split(','),
    // The server's levels are one above those that people see.
    leastVipLevel: query.vipLevelGt === undefined ? 0 : Number(query.vipLevelGt),
    categories: query.mainSellers,
    marketIds: listOf(query.marketIds),
    services: query.service,
    isFlagship: Boolean(query.is_flagship),
  });
};

export const latestGoods = (world: World, { sid }: Stall): Goods[] =>
  searchGoods(world, { shopIDs: [sid], sort: 'new_desc' });
