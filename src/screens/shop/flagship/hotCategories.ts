import { ESite } from '@/framework/config/enums/sites';
import type { FilterItem, FilterPanel } from '@/filters/FilterPanel';
import { CategoryFilterType } from '@/filters/panels/categoryPanel';

/** Goods categories that one tap chooses, by site. */
const FLAGSHIP_HOT_CATEGORIES: Partial<Record<string, readonly (readonly [id: number, name: string])[]>> = {
  [ESite.GZ]: [
    [50000671, 'T恤'],
    [50010850, '连衣裙'],
    [1629, '大码女装'],
    [162201, '休闲裤'],
    [50023573, '打底裤'],
    [162205, '牛仔裤'],
  ],
  [ESite.CS]: [
    [50000671, 'T恤'],
    [162201, '休闲裤'],
    [50023573, '打底裤'],
    [162205, '牛仔裤'],
    [50012772, '套装'],
    [162404, '体闲运动套装'],
    [123216004, '时尚套装'],
    [50012771, '睡裙'],
    [121406022, '家居服套装'],
    [121424009, '家居服套装'],
  ],
  [ESite.XT]: [
    [50010167, '男牛仔裤'],
    [3035, '男休闲裤'],
    [162205, '女牛仔裤'],
    [50000436, '男T恤'],
    [162201, '女休闲裤'],
    [1623, '半身裙'],
    [50010158, '夹克'],
  ],
};

export interface HotCategory {
  id: number;
  name: string;
}

export const hotCategoriesOf = (zdid: number): HotCategory[] =>
  (FLAGSHIP_HOT_CATEGORIES[zdid] ?? []).map(([id, name]) => ({ id, name }));

/** Cities with flagship stalls. */
export const isFlagshipSite = (zdid: number): boolean => zdid in FLAGSHIP_HOT_CATEGORIES;

/** The chips are a filter like those of the bar. */
export const hotPanel: FilterPanel = { key: 'hotCategory', items: [] };

export const hotItem = ({ id, name }: HotCategory): FilterItem => ({
  name,
  values: [{ type: CategoryFilterType.subCategory, value: String(id) }],
});
