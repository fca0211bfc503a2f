import type { FilterMap } from '@/filters/FilterPanel';
import { goodsParams } from '@/filters/slideout/goodsFilters';
import type { ImageSearchQuery, ImageSearchSort } from '@/framework/api/records/imageSearch';
import { SORT_TAB_MAP } from '@/parts/goods/sort/sortTabs';
import type { Box } from '@/utils/image/cropGeometry';

/** What people choose about a search by picture. */
export interface PictureChoice {
  filters: FilterMap;
  /** The part that is searched; the whole picture without one. */
  box?: Box;
}

/** The service counts the corners of a part across first, then down. */
const toRegion = ([x1, y1, x2, y2]: Box): string => [x1, x2, y1, y2].join(',');

export const toBox = (region: string): Box | undefined => {
  const [x1, x2, y1, y2, ...more] = region.split(',').map(Number);
  const isWhole = [x1, x2, y1, y2].every(Number.isFinite) && more.length === 0;
  return isWhole ? ([x1, y1, x2, y2] as Box) : undefined;
};

/** "精确" is a sort option in the app but a search type for the service. */
const sortOf = (sort?: string): Pick<ImageSearchQuery, 'type' | 'sort'> =>
  sort === SORT_TAB_MAP.ACCURATE
    ? { type: 'accurate', sort: 'score_desc' }
    : { type: 'all', sort: sort as ImageSearchSort | undefined };

export const toQuery = ({ box, filters }: PictureChoice): Partial<ImageSearchQuery> => {
  const chosen = goodsParams(filters);
  const category = chosen.sourse_sub_cid ?? chosen.sourse_cid;
  return {
    ...sortOf(chosen.sort),
    region: box && toRegion(box),
    cateIds: category ? [Number(category)] : undefined,
    shopServiceNums: chosen.service?.map(Number),
    sizes: chosen.size,
    colors: chosen.color,
    marketIds: chosen.market_ids,
    like: chosen.like as ImageSearchQuery['like'],
    feature: chosen.feature,
    piFaPriceGt: chosen.price_egt || undefined,
    piFaPriceLt: chosen.price_elt || undefined,
    isMerge: chosen.ml ? true : undefined,
  };
};
