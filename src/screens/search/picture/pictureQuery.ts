import type { GoodsFilterParams } from '../../../filters/slideout/GoodsFilterParams';
import type { ImageSearchQuery, ImageSearchSort } from '../../../framework/api/records/imageSearch';
import { SORT_TAB_MAP } from '../../../parts/goods/sort/sortTabs';
import { stringToArray } from '../../../utils/common/stringToArray';
import type { Box } from '../../../utils/image/cropGeometry';

/** What people choose about a search by picture. */
export interface PictureChoice extends GoodsFilterParams {
  /** The part that is searched; the whole picture without one. */
  box?: Box;
}

const listOf = (text?: string): string[] | undefined => (text ? stringToArray(text) : undefined);
const numbersOf = (text?: string): number[] | undefined => listOf(text)?.map(Number);

/** The service counts the corners of a part across first, then down. */
export const toRegion = ([x1, y1, x2, y2]: Box): string => [x1, x2, y1, y2].join(',');

export const toBox = (region: string): Box | undefined => {
  const [x1, x2, y1, y2, ...more] = region.split(',').map(Number);
  const isWhole = [x1, x2, y1, y2].every(Number.isFinite) && more.length === 0;
  return isWhole ? ([x1, y1, x2, y2] as Box) : undefined;
};

/** "精确" is an order to people and a type to the service. */
const sortOf = (sort?: string): Pick<ImageSearchQuery, 'type' | 'sort'> =>
  sort === SORT_TAB_MAP.ACCURATE
    ? { type: 'accurate', sort: 'score_desc' }
    : { type: 'all', sort: sort as ImageSearchSort | undefined };

export const toQuery = (choice: PictureChoice): Partial<ImageSearchQuery> => ({
  ...sortOf(choice.sort),
  region: choice.box && toRegion(choice.box),
  cateIds: numbersOf(choice.sourse_sub_cid ?? choice.sourse_cid),
  shopServiceNums: numbersOf(choice.service),
  sizes: listOf(choice.size),
  colors: listOf(choice.color),
  marketIds: listOf(choice.market_ids),
  like: listOf(choice.like) as ImageSearchQuery['like'],
  feature: listOf(choice.feature),
  piFaPriceGt: choice.price_egt || undefined,
  piFaPriceLt: choice.price_elt || undefined,
  isMerge: choice.ml ? true : undefined,
});
