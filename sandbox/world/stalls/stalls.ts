import { accountOfScenario, type Account } from '../accounts';
import type { GoodsCategory, TopCategory } from '../goods/categories';
import type { Floor, Market } from './markets';
import { openStalls } from './openStalls';
import { area, type World } from '../World';

/** A wholesale stall. */
export interface Stall {
  sid: number;
  zdid: number;
  shopName: string;
  market: Market;
  floor: Floor;
  dangkouNo: string;
  address: string;
  trade: TopCategory;
  mainCategories: GoodsCategory[];
  /** As people see it, 0 to 4. */
  vipLevel: number;
  isFlagship: boolean;
  isGold: boolean;
  isRed: boolean;
  /** Popularity. */
  renqi: 0 | 1 | 10;
  /** Pieces ordered through the platform. */
  sold: number;
  services: number[];
  /** Unix seconds. */
  created: number;
  phone: string;
  qq: string;
  wechat: string;
  wangwang: string;
  notice: string;
  /** When and why it closes: now if it offers the service "paused", else later. */
  closure?: { reason: string; begin: string; end: string };
  /** A stall that hides its goods has no page for any of them. */
  isItemShow: boolean;
  /** What an order takes off each piece, in yuan. */
  discount: number;
  hasPostageDiscount: boolean;
  /** Other sites where its goods are offered too. */
  alsoSoldAt: number[];
  /** Whether a dropship team serves it, and whether it does so now. */
  dropship: { isExists: boolean; isOutOfService: boolean };
  /** Percent of its goods that it takes back. */
  returnableRate: number;
  /** The stall and its goods have the longest texts and every badge. */
  isWild: boolean;
  /** The user who owns it, if they can sign in. */
  ownerId?: number;
}

/** The stalls of the people who play a stall owner. */
const owned: Record<string, number[]> = {
  'seller-one': [42005],
  'seller-many': [42003, 48008, 52011],
  owner: [42023, 42129, 52028],
};

const stalls = area((world) => {
  const opened = new Map(openStalls(world).map((stall) => [stall.sid, stall]));
  for (const [scenario, sids] of Object.entries(owned)) {
    const { id, tel } = accountOfScenario(world, scenario) ?? {};
    for (const sid of sids) Object.assign(opened.get(sid) ?? {}, { ownerId: id, phone: tel });
  }
  return opened;
});

export const allStalls = (world: World): Stall[] => [...stalls(world).values()];

export const findStall = (world: World, sid: number | string | undefined): Stall | undefined =>
  stalls(world).get(Number(sid));

export const addStall = (world: World, stall: Stall): void => void stalls(world).set(stall.sid, stall);

export const stallsRunBy = (world: World, { id }: Account): Stall[] =>
  allStalls(world).filter(({ ownerId }) => ownerId === id);

/** Stalls of other sites that sell here as well. */
export const crossSiteStalls = (world: World, zdid: number | string): Stall[] =>
  allStalls(world).filter(({ alsoSoldAt }) => alsoSoldAt.includes(Number(zdid)));
