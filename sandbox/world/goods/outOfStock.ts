import type { SkuLine } from '@/framework/api/records/goods';
import { timeText } from '../Clock';
import type { Goods } from './goods';
import { skuLines } from './skuLines';
import { area, type World } from '../World';

const DAY = 86400;

/** "gid#colour#size", as stalls name what they are out of. */
export const stockKey = ({ gid }: Goods, { color, size }: Pick<SkuLine, 'color' | 'size'>): string =>
  `${gid}#${color}#${size}`;

/** The keys that stalls have marked as out of stock, with the expected day of new stock; empty if unknown. */
const marks = area(() => new Map<string, string>());

export const markOutOfStock = (world: World, key: string, expected = ''): void => {
  marks(world).set(key, expected);
};

/** The stock after a stall reports a colour and size as available again, because stalls report no counts. */
const RESTOCKED = 100;

/** Also for colours and sizes that ran out through orders. */
export const markInStock = (world: World, goods: Goods, line: SkuLine): void => {
  marks(world).delete(stockKey(goods, line));
  if (line.num === 0) line.num = RESTOCKED;
};

export const isOutOfStock = (world: World, goods: Goods, line: SkuLine): boolean =>
  line.num === 0 || marks(world).has(stockKey(goods, line));

/** Whether any of its colours and sizes has run out. */
export const isShort = (world: World, goods: Goods): boolean =>
  skuLines(world, goods).some((line) => isOutOfStock(world, goods, line));

/** The colours and sizes that are out of stock, and when more are expected. */
export const shortages = (world: World, goods: Goods): { line: SkuLine; count: number; expected: string }[] =>
  skuLines(world, goods)
    .filter((line) => isOutOfStock(world, goods, line))
    .map((line) => {
      const throws = world.dice.row('short', line.skuid);
      const expected =
        throws.chance() < 0.7 ? timeText(world.clock.now() + throws.between(1, 6) * DAY).slice(0, 10) : '';
      return { line, count: throws.between(1, 40), expected: marks(world).get(stockKey(goods, line)) ?? expected };
    });
