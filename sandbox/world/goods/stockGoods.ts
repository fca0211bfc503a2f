/*
 * Draws a stall's first goods, one for each index. `stockGoods` returns a function that takes
 * title, garment and most of the price level from a style other stalls share, and the rest from
 * throws of the goods' own. The set of styles already used lives in that closure and grows from
 * call to call, so the order of calls decides which goods is marked as merged. Listing times are
 * measured from the moment held by `beginning`.
 */
import { EGoodsTag } from '@/framework/config/enums/goods';
import { pictureNumber, PLACES } from '../../pictures/goodsScene';
import { categoriesUnder } from './categories';
import { coloursFor } from './colours';
import type { Throws } from '../dice';
import type { Goods } from './goods';
import { searchTextOf } from './keywords';
import { SUPPLY_CHAIN, TAVO_TEAM } from '../stalls/services';
import { goodsNumber } from '../stalls/shelves';
import { YOUNG_SITE } from '../sites';
import { sizesFor } from './sizes';
import type { Stall } from '../stalls/stalls';
import { STYLES_PER_CATEGORY, styleOf } from './styles';
import { wildGoods } from '../wild/wildGoods';
import { area, type World } from '../World';

const DAY = 86400;
const CHINA = 8 * 3600;

const beginning = area((world) => {
  const now = world.clock.now();
  // Midnight in China as Unix seconds: the shift puts day borders on multiples of 86400 and is
  // then taken off again. A `now` of 100000 becomes 128800, which holds one full day, so midnight
  // is 86400 - 28800 = 57600.
  return { now, midnight: Math.floor((now + CHINA) / DAY) * DAY - CHINA };
});

/** A third of the goods were listed in the last three days, during market hours. */
const arrival = (world: World, throws: Throws): number => {
  const { now, midnight } = beginning(world);
  const daysAgo = throws.chance() < 0.3 ? throws.between(0, 2) : throws.between(3, 120);
  // Today's range ends at `now`, so that no goods is listed in the future. Earlier days draw from
  // 6:00 to 22:00 and are then moved back by whole days.
  const [from, to] = daysAgo === 0 ? [midnight, now] : [midnight + 6 * 3600, midnight + 22 * 3600];
  return throws.between(from, to) - daysAgo * DAY;
};

const DISCOUNT_RELEASE = '101';

const tagsOf = ({ zdid, services }: Stall, throws: Throws): string[] => [
  ...(throws.chance() < 0.2 ? [EGoodsTag.DELIVERIN36H] : []),
  ...(throws.chance() < 0.06 ? [EGoodsTag.PRESELL] : []),
  ...(services.includes(TAVO_TEAM) ? [EGoodsTag.QUALITY] : []),
  ...(services.includes(6) ? [EGoodsTag.NORETURN] : []),
  ...(throws.chance() < 0.2 ? [EGoodsTag.POSTAGEFREE] : []),
  ...(services.includes(SUPPLY_CHAIN) ? [EGoodsTag.SUPPLYCHAIN] : []),
  ...(zdid === 595 && throws.chance() < 0.4 ? [DISCOUNT_RELEASE] : []),
];

/** Wholesale prices end in 0, 5, 8 or 9. */
const priceAt = (least: number, most: number, worth: number): number => {
  const price = Math.round(least + (most - least) * worth);
  // The last digit picks its replacement: 37 becomes 38, and 32 becomes 30. Where this falls below
  // `least`, `least` itself is the price, whatever its ending.
  const ending = [0, 0, 0, 5, 5, 5, 5, 8, 8, 9][price % 10] ?? 0;
  return Math.max(least, price - (price % 10) + ending);
};

/** Each stall numbers its goods in its own way. */
const itemNumberOf = (sid: number, n: number): string => {
  // Sid 7 at index 0 gives 1000 + 959 = 1959 and, as 7 % 4 is 3, the form D-7-1959.
  const number = 1000 + ((sid * 137) % 7800) + n;
  return [`${number}`, `A${number}`, `${number}#`, `D-${sid % 100}-${number}`][sid % 4] ?? '';
};

/** The first colour is the one in the main picture, so it varies between goods. */
const beginningWith = (place: number, colours: string[]): string[] => {
  const first = place % colours.length;
  return [...colours.slice(first), ...colours.slice(0, first)];
};

/** Creates a stall's initial goods, one at each call. */
export const stockGoods = (world: World, stall: Stall): ((index: number) => Goods) => {
  const styles = new Set<string>();
  const side = [...categoriesUnder([stall.trade.id])];
  return (index) => {
    const gid = goodsNumber(stall.sid, index + 1);
    // The values below are thrown in sequence from this row, so a throw added, removed or moved
    // changes those after it.
    const throws = world.dice.row('goods', gid);
    const category = throws.pick(throws.chance() < 0.85 ? stall.mainCategories : side);
    const number = throws.between(1, STYLES_PER_CATEGORY);
    const { title, garment, design, worth } = styleOf(world, category, number);
    const itemNo = itemNumberOf(stall.sid, index);
    const style = `${category.id}.${number}`;
    // Must be read before the style is added, or the first goods of a style would count as merged
    // too.
    const isMerged = styles.has(style);
    styles.add(style);

    // Four fifths of the position come from the shared style, so stalls ask similar prices for it.
    const pricePifa = priceAt(category.least, category.most, worth * 0.8 + throws.chance() * 0.2);
    const isOnSale = throws.chance() >= 0.05;
    const created = arrival(world, throws);
    const isAvailable = throws.chance() < 0.35 && stall.zdid !== YOUNG_SITE;
    // `price` is two to three times `pricePifa`, raised to a full ten less one: 38 with a throw of
    // 0.5 gives 95, then 99.
    const goods: Omit<Goods, 'searchText'> = {
      gid,
      stall,
      category,
      title,
      itemNo,
      garment,
      picture: pictureNumber(design, throws.between(0, PLACES - 1)),
      colours: beginningWith(index, throws.some(coloursFor(garment), throws.between(2, 5))),
      sizes: throws.some(sizesFor(category.top.sizes, garment), throws.between(2, 5)),
      pricePifa,
      price: Math.ceil((pricePifa * (2 + throws.chance())) / 10) * 10 - 1,
      tags: tagsOf(stall, throws),
      hotLevel: isAvailable && throws.chance() < 0.3 ? 8 : 0,
      isAvailable,
      isRealShot: throws.chance() < 0.4,
      hasVideo: throws.chance() < 0.25,
      isOnSale,
      created,
      delisted: isOnSale ? undefined : Math.min(created + DAY, beginning(world).now),
      isMerged,
      isPinned: index < 2,
      isInShowcase: index >= 2 && index < 5,
      sold: Math.floor(throws.chance() ** 3 * 900),
      viewed: Math.floor(throws.chance() ** 2 * 9000),
      rank: throws.chance() - stall.vipLevel * 0.05,
    };
    // The search text is made last, so that it fits the goods as `wildGoods` returns it.
    const shown = stall.isWild ? wildGoods(goods) : goods;
    return { ...shown, searchText: searchTextOf(shown) };
  };
};
