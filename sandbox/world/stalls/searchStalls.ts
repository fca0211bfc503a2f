/*
 * Finds the stalls of a world that meet every condition of a query. Each condition lets all stalls
 * pass when its field is missing or empty, so an empty query returns them all, in the order of the
 * world's list.
 */
import { categoriesUnder } from '../goods/categories';
import { allStalls, type Stall } from './stalls';
import type { World } from '../World';

type Value = string | number;

/** Each field filters; missing or empty ones are ignored. */
export interface StallQuery {
  zdid?: Value;
  sids?: readonly Value[];
  /** A stall's name or number, or its name on Wangwang. */
  keyword?: string;
  /**
   * False doesn't exclude flagship stalls; it counts as not asked.
   */
  isFlagship?: boolean;
  isGold?: boolean;
  /** Numbers of top or goods categories. */
  categories?: readonly Value[];
  marketIds?: readonly Value[];
  floorIds?: readonly Value[];
  services?: readonly Value[];
  /** As people see it. */
  leastVipLevel?: number;
}

/**
 * Compares as text, so that 5 matches "5".
 */
const isAmong = (value: Value, wanted: readonly Value[] | undefined): boolean =>
  !wanted?.length || wanted.map(String).includes(String(value));

/**
 * One shared category is enough. The wanted numbers are first widened to the goods categories
 * under them.
 */
const sells = ({ mainCategories }: Stall, wanted: readonly Value[] | undefined): boolean => {
  if (!wanted?.length) return true;
  const categories = categoriesUnder(wanted);
  return mainCategories.some((category) => categories.has(category));
};

export const searchStalls = (world: World, query: StallQuery): Stall[] => {
  // Missing, 0 or non-numeric sites become 0, which stands for all sites.
  const site = Number(query.zdid) || 0;
  // A blank keyword becomes empty text, which every name includes, so it filters nothing.
  const keyword = (query.keyword ?? '').trim().toLowerCase();
  return allStalls(world).filter(
    (stall) =>
      (site === 0 || stall.zdid === site) &&
      isAmong(stall.sid, query.sids) &&
      (stall.wangwang === keyword || `${stall.shopName} ${stall.dangkouNo}`.toLowerCase().includes(keyword)) &&
      (!query.isFlagship || stall.isFlagship) &&
      (!query.isGold || stall.isGold) &&
      stall.vipLevel >= (query.leastVipLevel ?? 0) &&
      isAmong(stall.market.id, query.marketIds) &&
      isAmong(stall.floor.id, query.floorIds) &&
      (!query.services?.length || stall.services.some((service) => isAmong(service, query.services))) &&
      sells(stall, query.categories),
  );
};
