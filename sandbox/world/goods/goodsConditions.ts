/*
 * Turns a search query into a list of tests for goods. conditionsOf goes through the query's
 * fields, finds the maker for each in the table and calls it once with the wanted value. The maker
 * prepares a set, a bound or a lower-case text, and the test it returns reuses that for every
 * goods. Makers that depend on who searches, or on which site, read it from the Searcher. Fields
 * without a maker or a value add no test, so they don't narrow the result.
 */
import { EGoodsTag } from '@/framework/config/enums/goods';
import type { GoodsIndexQuery } from '@/framework/api/records/goodsSearch';
import type { Account } from '../accounts';
import { boughtStalls } from '../stalls/boughtStalls';
import { categoriesUnder } from './categories';
import { followedIds } from '../follows';
import type { Goods } from './goods';
import { hasFeature } from './goodsFeatures';
import { meantBy } from './keywords';
import { recommendedCategoriesOf } from '../stalls/specialities';
import type { World } from '../World';

export type Condition = (goods: Goods) => boolean;

/** The context of a search besides its query. */
export interface Searcher {
  world: World;
  user?: Account;
  siteId?: number;
}

type Value = string | number;

/** Ids are numbers in some calls and strings in others, so both forms are in the set. */
const setOf = (values: readonly Value[]): Set<Value> => new Set([...values.map(String), ...values.map(Number)]);

const oneOf = (wanted: readonly Value[], valueOf: (goods: Goods) => Value): Condition => {
  // For ['4801'] the set holds '4801' and 4801, so a market id that is a number is found without
  // converting it for each goods.
  const values = setOf(wanted);
  return (goods) => values.has(valueOf(goods));
};

const noneOf = (unwanted: readonly Value[], valueOf: (goods: Goods) => Value): Condition => {
  const values = setOf(unwanted);
  return (goods) => !values.has(valueOf(goods));
};

/** For fields with several values. */
const anyOf = (wanted: readonly Value[], valuesOf: (goods: Goods) => readonly Value[]): Condition => {
  const values = setOf(wanted);
  return (goods) => valuesOf(goods).some((value) => values.has(value));
};

const atLeast = (least: Value, valueOf: (goods: Goods) => number): Condition => {
  const bound = Number(least);
  return (goods) => valueOf(goods) >= bound;
};

const atMost = (most: Value, valueOf: (goods: Goods) => number): Condition => {
  const bound = Number(most);
  return (goods) => valueOf(goods) <= bound;
};

const any: Condition = () => true;

const created = (goods: Goods): number => goods.created;
const price = ({ pricePifa }: Goods): number => pricePifa;
const merged = ({ isMerged }: Goods): number => Number(isMerged);
/**
 * The itemStatus fields use 1 and -1, while isShow uses 1 and 0, so the two can't share a value
 * function.
 */
const status = ({ isOnSale }: Goods): number => (isOnSale ? 1 : -1);

/** The number that stands for the recommended categories. */
const RECOMMENDED = '-1';

const inCategories = (numbers: readonly string[], { siteId }: Searcher): Condition => {
  // '-1' adds the site's recommended categories to those under the other numbers; it doesn't
  // replace them. Without a site, those of site 0 are asked for.
  const recommended = numbers.map(String).includes(RECOMMENDED) ? recommendedCategoriesOf(siteId ?? 0) : [];
  // Categories are compared as objects, so both lists have to hold the same instances that goods
  // refer to.
  const wanted = new Set([...categoriesUnder(numbers), ...recommended]);
  return ({ category }) => wanted.has(category);
};

const stallsLiked = ({ world, user }: Searcher, how: string): Iterable<number> => {
  // A `like` query without a user therefore finds nothing, instead of being ignored.
  if (!user) return [];
  // Every way other than 'buy' counts as following.
  return how === 'buy' ? boughtStalls(world, user.id) : followedIds(world, user, 'stalls');
};

type Conditions = {
  [Field in keyof GoodsIndexQuery]?: (wanted: NonNullable<GoodsIndexQuery[Field]>, searcher: Searcher) => Condition;
};

/** The condition for each field of a query: one matching value is enough, and bounds are included. */
const conditions: Conditions = {
  keyword: (keyword) => {
    const isMeant = meantBy(keyword);
    return ({ searchText }) => isMeant(searchText);
  },
  // If a query has gids too, searchGoods takes its candidates from those alone, and this test is
  // what applies the stalls.
  shopIDs: (ids) => oneOf(ids, ({ stall }) => stall.sid),
  notSids: (ids) => noneOf(ids, ({ stall }) => stall.sid),
  notGid: (ids) => noneOf(ids, ({ gid }) => gid),
  isShow: (isShow) => oneOf([isShow], ({ isOnSale }) => Number(isOnSale)),
  itemStatus: (statuses) => oneOf(statuses, status),
  notItemStatus: (statuses) => noneOf(statuses, status),
  notShopIsItemShow: (hidden) => noneOf([hidden], ({ stall }) => Number(stall.isItemShow)),
  /** The server's levels are one above those that people see. */
  notShopVipLevel: (levels) => noneOf(levels, ({ stall }) => stall.vipLevel + 1),
  isAvailable: (isAvailable) => oneOf([isAvailable], (goods) => Number(goods.isAvailable)),
  colors: (colors) => anyOf(colors, (goods) => goods.colours),
  sizes: (sizes) => anyOf(sizes, (goods) => goods.sizes),
  marketIds: (ids) => oneOf(ids, ({ stall }) => stall.market.id),
  shopServiceNum: (number) => anyOf([number], ({ stall }) => stall.services),
  shopServiceNums: (numbers) => anyOf(numbers, ({ stall }) => stall.services),
  newCateIds: inCategories,
  cateIds: inCategories,
  childIds: inCategories,
  piFaPriceGt: (least) => atLeast(least, price),
  piFaPriceLt: (most) => atMost(most, price),
  // Unlike colours or tags, all keys must hold: ['video', 'flagship'] needs both.
  feature: (keys) => (goods) => keys.every((key) => hasFeature(goods, key)),
  // False gets past isAsked, so the maker itself has to answer it with a test that lets all goods
  // through.
  preSelling: (isPreSelling) => (isPreSelling ? anyOf([EGoodsTag.PRESELL], ({ tags }) => tags) : any),
  tags: (tags) => anyOf(tags, (goods) => goods.tags),
  like: (ways, searcher) => {
    // The stalls of several ways are joined, and looked up once per search rather than for each
    // goods.
    const liked = new Set(ways.flatMap((way) => [...stallsLiked(searcher, way)]));
    return ({ stall }) => liked.has(stall.sid);
  },
  lastNewTime: (from) => atLeast(from, created),
  lastNewTimeLte: (until) => atMost(until, created),
  itemCreateGte: (from) => atLeast(from, created),
  itemCreateLte: (until) => atMost(until, created),
  isMerge: (isMerge) => (isMerge ? oneOf([0], merged) : any),
  filterIsMergeIn: (kinds) => oneOf(kinds, merged),
  // Marks count here, unlike in a keyword: 'd-1' finds 'D-12', but 'd1' doesn't.
  prefixItemNo: (start) => {
    const beginning = start.toLowerCase();
    return ({ itemNo }) => itemNo.toLowerCase().startsWith(beginning);
  },
};

/**
 * 0 and false are real values, as in isShow: 0, so only null, undefined and empty lists are left
 * out. An empty shopIDs adds no test, but still finds nothing, because searchGoods then has no
 * candidates.
 */
const isAsked = (wanted: unknown): boolean => wanted != null && !(Array.isArray(wanted) && wanted.length === 0);

/** Unknown fields are ignored. */
export const conditionsOf = (query: GoodsIndexQuery, searcher: Searcher): Condition[] =>
  Object.entries(query).flatMap(([field, wanted]) => {
    // Object.entries loses the link between a field and the type of its value, hence the cast.
    // Fields such as siteId and sort have no maker and give undefined.
    const make = conditions[field as keyof Conditions] as ((value: unknown, by: Searcher) => Condition) | undefined;
    return make && isAsked(wanted) ? [make(wanted, searcher)] : [];
  });
