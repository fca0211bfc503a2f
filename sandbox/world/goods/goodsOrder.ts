import type { GoodsOrder, GoodsSort } from '@/framework/api/records/goods';
import { goodsOfSite, type Goods } from './goods';
import { area, type World } from '../World';

const DAY = 86400;

/** What the goods index can sort by. */
const fields: Record<string, (goods: Goods) => number> = {
  item_created: ({ created }) => created,
  item_price_pifa: ({ pricePifa }) => pricePifa,
  hot_level: ({ hotLevel }) => hotLevel,
  daifa_num: ({ sold }) => sold,
  view_count: ({ viewed }) => viewed,
  'item_extend.recommend': ({ isPinned }) => Number(isPinned),
  random_sort_index: ({ rank }) => -rank,
  /** Only the day, so that the goods of one day are mixed. */
  daily_new_refreshed: ({ created }) => Math.floor((created + 8 * 3600) / DAY),
};

const usual: GoodsOrder = { field: 'random_sort_index', asc: false };

const bySort: Record<GoodsSort, GoodsOrder[]> = {
  default: [usual],
  new_desc: [{ field: 'item_created', asc: false }],
  price_asc: [{ field: 'item_price_pifa', asc: true }, usual],
  price_desc: [{ field: 'item_price_pifa', asc: false }, usual],
  view_count_desc: [{ field: 'view_count', asc: false }, usual],
};

/** The sort order of a query; by default new goods come first, day by day. */
export const orderOf = (sort: string | undefined, type?: string, custom?: GoodsOrder[]): GoodsOrder[] => {
  if (custom?.length) return custom;
  const isUsual = !sort || sort === 'default';
  if (type === 'daily-new' && isUsual) return [{ field: 'daily_new_refreshed', asc: false }, usual];
  return bySort[sort as GoodsSort] ?? bySort.default;
};

/** Compares by id in the end, so that the order is the same on every page. */
export const comparing = (order: GoodsOrder[]) => {
  const keys = order.flatMap(({ field, asc }) => {
    const value = fields[field];
    return value ? [{ value, sign: asc ? 1 : -1 }] : [];
  });
  return (one: Goods, other: Goods): number => {
    for (const { value, sign } of keys) {
      const difference = value(one) - value(other);
      if (difference !== 0) return difference * sign;
    }
    return one.gid - other.gid;
  };
};

const sorted = area(() => new Map<string, Goods[]>());

/** A site's goods, sorted. Cached, because sorting is the slowest part of a list. */
export const goodsInOrder = (world: World, zdid: string | number | undefined, order: GoodsOrder[]): Goods[] => {
  const key = JSON.stringify([String(zdid ?? 0), order]);
  const known = sorted(world).get(key) ?? goodsOfSite(world, zdid).toSorted(comparing(order));
  sorted(world).set(key, known);
  return known;
};

/** Clears the cache after a change of a field that goods are sorted by. */
export const clearGoodsOrder = (world: World): void => sorted(world).clear();
