import type { SkuLine } from '../../../src/framework/api/records/goods';
import { timeText } from '../Clock';
import type { Goods } from './goods';
import { skuLines } from './skuLines';
import { area, type World } from '../World';

const DAY = 86400;

/** "gid#colour#size", as stalls name what they are out of. */
export const stockKey = ({ gid }: Goods, { color, size }: Pick<SkuLine, 'color' | 'size'>): string =>
  `${gid}#${color}#${size}`;

/** What stalls have marked as out of stock, with the day when they expect more; empty when nobody knows. */
const marks = area(() => new Map<string, string>());

export const markOutOfStock = (world: World, key: string, expected = ''): void => {
  marks(world).set(key, expected);
};

/** What a stall has again when it says so; nobody counts the pieces there. */
const RESTOCKED = 100;

/** Also what had run out by itself. */
export const markInStock = (world: World, goods: Goods, line: SkuLine): void => {
  marks(world).delete(stockKey(goods, line));
  if (line.num === 0) line.num = RESTOCKED;
};

export const isOutOfStock = (world: World, goods: Goods, line: SkuLine): boolean =>
  line.num === 0 || marks(world).has(stockKey(goods, line));

/** Whether any of its colours and sizes has run out. */
export const isShort = (world: World, goods: Goods): boolean =>
  skuLines(world, goods).some((line) => isOutOfStock(world, goods, line));

/** The colours and sizes that a goods is short of, and when more may come. */
export const shortages = (world: World, goods: Goods): { line: SkuLine; count: number; expected: string }[] =>
  skuLines(world, goods)
    .filter((line) => isOutOfStock(world, goods, line))
    .map((line) => {
      const throws = world.dice.row('short', line.skuid);
      const expected =
        throws.chance() < 0.7 ? timeText(world.clock.now() + throws.between(1, 6) * DAY).slice(0, 10) : '';
      return { line, count: throws.between(1, 40), expected: marks(world).get(stockKey(goods, line)) ?? expected };
    });
