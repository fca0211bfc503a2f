/*
 * Completes search texts with item numbers and goods names found on a site. Names come from the
 * categories' word lists, but count only where a title of a goods on sale contains them.
 * `suggestGoods` filters these names by what the text means, ranks them and puts matching item
 * numbers in front.
 */
import { areaOf, type World } from '../World';
import type { GoodsCategory } from './categories';
import { goodsOfSite } from './goods';
import { meantBy } from './keywords';
import { namesOf } from './styles';

/**
 * Shared by all worlds, since the names depend on the category alone.
 */
const names = new Map<GoodsCategory, string[]>();

const knownNames = (category: GoodsCategory): string[] => {
  const known = names.get(category) ?? namesOf(category);
  names.set(category, known);
  return known;
};

/** The names of a site's goods, with the number of goods for each. */
const namesOnSite = areaOf((world: World, zdid: number): Map<string, number> => {
  const counts = new Map<string, number>();
  for (const { title, category, isOnSale } of goodsOfSite(world, zdid)) {
    for (const name of isOnSale ? knownNames(category) : []) {
      // One title can count for several names, such as 连衣裙 and 碎花收腰连衣裙. Names without a match
      // never enter the map.
      if (title.includes(name)) counts.set(name, (counts.get(name) ?? 0) + 1);
    }
  }
  return counts;
});

const numbersLike = (world: World, zdid: number, typed: string): string[] =>
  goodsOfSite(world, zdid)
    .filter(({ itemNo, isOnSale }) => isOnSale && itemNo.toLowerCase().startsWith(typed))
    .map(({ itemNo }) => itemNo);

/**
 * Completes the beginning of a search. Each suggestion finds some goods; those that contain the text itself come first.
 */
export const suggestGoods = (world: World, zdid: number, text: string): string[] => {
  const typed = text.trim().toLowerCase();
  if (!typed) return [];
  const isMeant = meantBy(typed);
  const worth = ([name, count]: [string, number]): number => {
    const place = name.toLowerCase().indexOf(typed);
    // The bonus outweighs usual counts: a name that begins with the text and has 3 goods scores
    // 1000003, one that merely contains it with 900 scores 100900.
    return count + (place === 0 ? 1e6 : place > 0 ? 1e5 : 0);
  };
  const called = [...namesOnSite(world, zdid)]
    .filter(([name]) => isMeant(name.toLowerCase()))
    .toSorted((one, other) => worth(other) - worth(one))
    .map(([name]) => name);
  // Without a digit, a text such as "a" would bring up every item number with that first letter.
  return [...(/\d/.test(typed) ? numbersLike(world, zdid, typed) : []), ...called];
};
