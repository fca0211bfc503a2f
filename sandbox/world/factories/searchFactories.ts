/*
 * Filters a world's factories by a query and sorts what is left. Query values may arrive alone, in
 * arrays or not at all, so `listOf` first brings them to one form, in which an empty list means no
 * restriction. A factory has to pass each test, and ranges are judged by their upper figure alone.
 * Sorting then follows the number of requests, the user's own follows or the creation time.
 */
import type { FactoryListQuery } from '@/framework/api/records/factory';
import type { Account } from '../accounts';
import { followedIds, isFollowed } from '../follows';
import { categoriesUnder } from '../goods/categories';
import type { World } from '../World';
import { allFactories, type FactoryEntry } from './factories';

type Some<Value> = Value | readonly Value[] | undefined;

/**
 * Drops undefined and blank values but keeps 0, which is a valid kind of factory.
 */
const listOf = <Value>(given: Some<Value>): string[] =>
  (Array.isArray(given) ? given : [given]).filter((value) => value !== undefined && value !== '').map(String);

const isAmong = (value: unknown, wanted: string[]): boolean => wanted.length === 0 || wanted.includes(String(value));

/** A maximum of 0 is no bound. */
const isWithin = ([, figure]: readonly [number, number], least = 0, most = 0): boolean =>
  figure >= Number(least) && (!Number(most) || figure <= Number(most));

const wordsOf = ({ name, city, market, trade, categories, offers }: FactoryEntry): string =>
  [name, city.name, market?.name, trade.name, ...[...categories, ...offers].map((one) => one.name)]
    .join(' ')
    .toLowerCase();

/** Of each group of services that is asked for, a factory has to offer one. */
const offersAll = ({ offers }: FactoryEntry, wanted: string[]): boolean => {
  // Wanted 101, 102 and 201 make groups 1 and 2: the factory needs 101 or 102, and also 201.
  const groups = new Set(wanted.map((id) => id[0]));
  return [...groups].every((group) => offers.some(({ id }) => String(id)[0] === group && wanted.includes(String(id))));
};

/** Every field filters. Sorted by the query, otherwise the latest first. */
export const searchFactories = (world: World, query: FactoryListQuery, user?: Account): FactoryEntry[] => {
  const words = (query.keyword ?? '').toLowerCase().split(/\s+/).filter(Boolean);
  const kinds = query.type === undefined ? listOf(query.types) : listOf(query.type);
  const [cities, markets, offers] = [listOf(query.cityIDs), listOf(query.marketIDs), listOf(query.typeIDs)];
  const trades = listOf(query.main_cate_ids);
  // Numbers that match nothing leave this set empty, and since `trades` isn't, no factory passes.
  const categories = categoriesUnder(trades);
  // Either field limits the list to followed factories, so without a user the result is empty.
  const isOwn = query.isCollect || query.sort === 'collect';
  const found = allFactories(world).filter(
    (factory) =>
      isAmong(factory.kind, kinds) &&
      isAmong(factory.city.id, cities) &&
      isAmong(factory.market?.id, markets) &&
      offersAll(factory, offers) &&
      (trades.length === 0 || factory.categories.some((category) => categories.has(category))) &&
      isWithin(factory.employees, query.minEmployeesCount, query.maxEmployeesCount) &&
      isWithin(factory.years, query.minEstablishYear, query.maxEstablishYear) &&
      isWithin(factory.leastOrder, query.minReserveCount, query.maxReserveCount) &&
      words.every((word) => wordsOf(factory).includes(word)) &&
      (!query.shopID || factory.stall?.sid === query.shopID) &&
      (!isOwn || isFollowed(world, user, 'factories', factory.id)),
  );
  if (query.sort === 'intentionCount') return found.toSorted((one, other) => other.asked - one.asked);
  if (!isOwn || !user) return found.toSorted((one, other) => other.created - one.created);
  // Each remaining factory is in this list, because the filter kept followed ones only, so
  // `indexOf` never gives -1.
  const order = followedIds(world, user, 'factories');
  return found.toSorted((one, other) => order.indexOf(one.id) - order.indexOf(other.id));
};
