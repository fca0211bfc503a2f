/*
 * Lists up to twelve goods words and twelve stall names for a site, the stalls by sales;
 * `YOUNG_SITE` gets none.
 */
import { YOUNG_SITE } from './sites';
import { recommendedCategoriesOf } from './stalls/specialities';
import { searchStalls } from './stalls/searchStalls';
import type { World } from './World';

const COUNT = 12;

/** What people on a site search for most: goods and stalls. */
export const hotWords = (world: World, zdid: number): { goods: string[]; shop: string[] } => {
  if (zdid === YOUNG_SITE) return { goods: [], shop: [] };
  // Category names come before the general words, so a site with twelve or more of them shows only
  // those.
  const goods = [
    ...new Set([...recommendedCategoriesOf(zdid).map(({ name }) => name), '现货', '新款', '实拍', '包邮', '爆款']),
  ];
  const stalls = searchStalls(world, { zdid }).toSorted((one, other) => other.sold - one.sold);
  return { goods: goods.slice(0, COUNT), shop: stalls.slice(0, COUNT).map(({ shopName }) => shopName) };
};
