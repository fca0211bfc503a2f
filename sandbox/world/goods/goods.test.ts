/*
 * Checks that the generated stalls, categories and goods have the sizes, shares and variety
 * expected of them. The tests share one world made from seed 1, except those that compare seeds,
 * which create their own. The date is fixed before each test, so the ages of goods can be compared
 * with `NOON`. Counts must match exactly and may shift when the generation rules change, while
 * shares are compared loosely.
 */
import { beforeEach, describe, expect, it, test, vi } from 'vitest';
import { clothColours } from '../../pictures/cloths';
import { garmentNames } from '../../pictures/garments';
import { categoriesUnder, goodsCategories, topCategories } from './categories';
import { goodsOfSite, type Goods } from './goods';
import { marketsOf } from '../stalls/markets';
import { skuLines } from './skuLines';
import { hotCategoriesOf } from '../stalls/specialities';
import { allStalls } from '../stalls/stalls';
import { createWorld } from '../World';

const NOON = new Date('2026-03-10T04:00:00Z');
const DAY = 86400;

beforeEach(() => {
  // Only `Date` is faked, so timers keep running as usual.
  vi.useFakeTimers({ now: NOON, toFake: ['Date'] });
});

const world = createWorld(1);
/**
 * A function, so that goods are first read inside a test, when the date is already fixed.
 */
const goods = (): Goods[] => goodsOfSite(world);
const share = (isMeant: (one: Goods) => boolean): number => goods().filter(isMeant).length / goods().length;
const stallsOn = (zdid: number) => allStalls(world).filter((stall) => stall.zdid === zdid);

// The last count is twice the number of categories: no id or cid occurs twice, which lookups by
// either number rely on.
test.each([
  ['markets on 42', () => marketsOf(42).length, 6],
  ['markets on 48', () => marketsOf(48).length, 4],
  ['stalls', () => allStalls(world).length, 550],
  ['stalls on 42', () => stallsOn(42).length, 150],
  ['supply-chain stalls on 48', () => stallsOn(48).filter(({ services }) => services.includes(8)).length, 30],
  ['goods', () => goods().length, 13152],
  ['different goods ids', () => new Set(goods().map(({ gid }) => gid)).size, 13152],
  ['goods categories', () => goodsCategories.length, 264],
  ['their numbers', () => new Set(goodsCategories.flatMap(({ id, cid }) => [id, cid])).size, 528],
])('%s', (_what, count, expected) => {
  expect(count()).toBe(expected);
});

test.each<[string, (one: Goods) => boolean, number]>([
  ['came in the last three days', ({ created }) => created > NOON.getTime() / 1000 - 3 * DAY, 0.3],
  ['have a video', ({ hasVideo }) => hasVideo, 0.25],
  ['are off the shelf', ({ isOnSale }) => !isOnSale, 0.05],
  ['lack a colour and size', (one) => skuLines(world, one).some(({ num }) => num === 0), 0.1],
  ['belong to flagship stalls', ({ stall }) => stall.isFlagship, 0.15],
])('about so many goods %s', (_what, isMeant, expected) => {
  // One decimal means a difference below 0.05: for 0.3, shares between 0.25 and 0.35 pass.
  expect(share(isMeant)).toBeCloseTo(expected, 1);
});

it('has new goods today, and none from the future', () => {
  const now = NOON.getTime() / 1000;
  const latest = Math.max(...goods().map(({ created }) => created));
  expect(latest).toBeLessThanOrEqual(now);
  expect(latest).toBeGreaterThan(now - 3600);
});

it('shows goods only in garments and colours that can be drawn', () => {
  // Only this direction counts: a drawing that no category uses is allowed.
  expect(garmentNames).toEqual(expect.arrayContaining(goodsCategories.flatMap(({ garments }) => garments)));
  expect(Object.keys(clothColours)).toEqual(
    expect.arrayContaining([...new Set(goods().flatMap((one) => one.colours))]),
  );
});

describe('the same seed', () => {
  const contents = (seed: number) => {
    // A new world for each call, so that equal results come from the seed and not from shared
    // lists.
    const made = createWorld(seed);
    return goodsOfSite(made, 43).map((one) => [one.gid, one.title, one.pricePifa, one.created, skuLines(made, one)]);
  };
  it('makes the same world, another seed another', () => {
    expect(contents(7)).toEqual(contents(7));
    expect(contents(7)).not.toEqual(contents(8));
  });
});

// People look for these among flagship stalls, and an empty list would look like a fault.
describe.each([42, 48, 52])('on site %i', (zdid) => {
  const flagships = () => stallsOn(zdid).filter(({ isFlagship }) => isFlagship);
  // The table is read while tests are collected, before `beforeEach`; the stalls wait until a test
  // runs.
  it.each(hotCategoriesOf(zdid).map((category) => [category.name, category] as const))(
    'flagship stalls sell %s',
    (_name, category) => {
      expect(flagships().some(({ mainCategories }) => mainCategories.includes(category))).toBe(true);
    },
  );
});

it('sells every kind of goods on the largest site', () => {
  const sold = new Set(goodsOfSite(world, 42).map(({ category }) => category.top));
  // The set holds no duplicates, so an equal size means that each top category is sold.
  expect(sold.size).toBe(topCategories.length);
  expect(categoriesUnder([164]).size).toBe(24);
});
