/*
 * Builds a list of 70 made-up factories for a world and looks them up by id. `allFactories` takes
 * up to two flagship stalls and calls `found` for each position, which draws the record from a
 * random row keyed by that position. Ids run from 3100 to 3169 in list order, and the first ones
 * belong to the stalls. The results of `found` depend on the order of its draws, so a draw added
 * in the middle changes the fields after it.
 */
import type { FactoryKind } from '@/framework/api/records/factory';
import type { Throws } from '../dice';
import { leavesOf, topCategories, type GoodsCategory, type TopCategory } from '../goods/categories';
import { clothColours } from '../../pictures/cloths';
import { allStalls, type Stall } from '../stalls/stalls';
import { area, type World } from '../World';
import { foundryModels, processingMethods, services, type Offer } from './offers';
import { cities, type City, type CityMarket } from './cities';

type Range = readonly [least: number, most: number];

export interface FactoryEntry {
  id: number;
  name: string;
  kind: FactoryKind;
  city: City;
  /**
   * Unset for about four in ten factories, and wherever the city's list is empty, because `pick`
   * then returns undefined.
   */
  market?: CityMarket;
  trade: TopCategory;
  categories: GoodsCategory[];
  /** Ranges: employees, years, square metres, yearly turnover in 10,000 yuan, pieces a day, pieces per order. */
  employees: Range;
  years: Range;
  area: Range;
  turnover: Range;
  daily: Range;
  leastOrder: Range;
  isStrong: boolean;
  deposit: number;
  offers: Offer[];
  /** The number of requests. */
  asked: number;
  /** Its own stall on the platform. */
  stall?: Stall;
  notice: string;
  address: string;
  phones: string[];
  /** Unix seconds. */
  created: number;
}

const COUNT = 70;
const FIRST_ID = 3100;
const DAY = 86400;

const names = '锦棠 宏毅 森语 恒纶 嘉织 万绣 利达 华裳 润泽 盛衣 百纺 合顺 卓品 诚艺 新元 丰彩'.split(' ');
const people = '阿辉 阿珍 老陈 小林 阿强 梅姐'.split(' ');

/**
 * The draw sets the upper end, and the lower end is 70% of it: a draw of 50 gives [35, 50]. The
 * lower end can therefore fall below `least`.
 */
const around = (throws: Throws, least: number, most: number): Range => {
  const top = throws.between(least, most);
  return [Math.round(top * 0.7), top];
};

/**
 * Sixteen words serve all positions, and for kind 0 the ending changes with each pass through
 * them: n = 1 and n = 17 both take 宏毅, but end in 服饰制造有限公司 and 制衣厂.
 */
const nameOf = (throws: Throws, kind: FactoryKind, category: GoodsCategory, n: number): string => {
  if (kind === 1) return `${throws.pick(people)}${category.name}加工`;
  const [word = ''] = names.slice(n % names.length);
  const end = Math.floor(n / names.length) % 2 ? '制衣厂' : '服饰制造有限公司';
  return kind === 2 ? `${word}面料商行` : `${word}${category.name}${end}`;
};

/** Factories of flagship stalls come first, so that there always are some. */
const found = (world: World, n: number, stalls: readonly Stall[]): FactoryEntry => {
  const throws = world.dice.row('factory', n);
  const stall = stalls[n];
  // A stall forces kind 0 without a draw; otherwise the repeated zeros give kind 0 three times in
  // five.
  const kind: FactoryKind = stall ? 0 : throws.pick([0, 0, 0, 1, 2]);
  const city = throws.pick(cities);
  const trade = stall?.trade ?? throws.pick(topCategories);
  // At least one category is needed, as the name uses the first.
  const categories = throws.some(leavesOf(trade), throws.between(1, 4));
  const small = kind === 1;
  const isStrong = Boolean(stall) || (kind === 0 && throws.chance() < 0.25);
  return {
    id: FIRST_ID + n,
    name: nameOf(throws, kind, categories[0] as GoodsCategory, n),
    kind,
    city,
    market: throws.chance() < 0.6 ? throws.pick(city.markets) : undefined,
    trade,
    categories,
    employees: around(throws, small ? 8 : 40, small ? 50 : 950),
    years: around(throws, 1, small ? 12 : 34),
    area: around(throws, small ? 120 : 800, small ? 900 : 9000),
    turnover: around(throws, 80, 5000),
    daily: around(throws, 100, 6000),
    leastOrder: around(throws, small ? 10 : 50, small ? 300 : 4000),
    isStrong,
    deposit: throws.chance() < 0.5 ? 10_000 : 0,
    offers: [
      ...throws.some(services, throws.between(1, 4)),
      ...throws.some(processingMethods, throws.between(0, 3)),
      ...throws.some(foundryModels, throws.between(0, 2)),
    ],
    asked: throws.between(0, 120),
    stall,
    notice: `${categories.map(({ name }) => name).join('、')}接单中，打版3天出样，首单12天交货。面料可代采购，支持贴牌、吊牌定制，欢迎到厂看版。`,
    address: `${city.district}工业大道${throws.between(1, 300)}号${throws.pick('ABCDE'.split(''))}栋`,
    phones: throws.some(['13800135001', '02081230001'], throws.between(1, 2)),
    created: world.clock.now() - throws.between(1, 900) * DAY,
  };
};

export const allFactories = area((world): FactoryEntry[] => {
  const flagships = allStalls(world)
    .filter(({ isFlagship }) => isFlagship)
    .slice(0, 2);
  return Array.from({ length: COUNT }, (_, n) => found(world, n, flagships));
});

/**
 * A string id works too; one that isn't numeric becomes NaN, equals nothing and gives undefined.
 */
export const findFactory = (world: World, id: number | string): FactoryEntry | undefined =>
  allFactories(world).find((factory) => factory.id === Number(id));

/** The pictures of a factory's work: one for each category that it makes. */
export const factoryPictures = ({ id, categories }: FactoryEntry): string[] => {
  // The colour follows from the id plus the category's position: for 3100 the first category takes
  // index 3100 % 12 = 4 and the next takes 5.
  const colours = Object.keys(clothColours);
  return categories.flatMap(({ garments }, index) =>
    garments.slice(0, 2).map((garment, view) => `/pictures/goods/${garment}/${colours[(id + index) % 12]}/${view}.jpg`),
  );
};
