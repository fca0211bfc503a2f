import { categoryTable } from './categoryTable';
import type { SizeRange } from './sizes';

interface CategoryNode {
  /** The platform's number. */
  id: number;
  /** Taobao's number. */
  cid: number;
  name: string;
}

/** The category that a goods lies in. */
export interface GoodsCategory extends CategoryNode {
  group: CategoryGroup;
  top: TopCategory;
  /** Wholesale prices in yuan. */
  least: number;
  most: number;
  /** The drawings that show its goods. */
  garments: readonly string[];
}

export interface CategoryGroup {
  id: number;
  name: string;
  leaves: GoodsCategory[];
}

export interface TopCategory extends CategoryNode {
  audience: string;
  sizes: SizeRange;
  groups: CategoryGroup[];
}

/** Used for categories whose Taobao number is unknown. */
const OWN_CIDS = 121000000;

export const topCategories: readonly TopCategory[] = categoryTable.map(({ groups, ...given }) => {
  const top: TopCategory = { ...given, groups: [] };
  top.groups = Object.entries(groups).map(([name, rows], place) => {
    const group: CategoryGroup = { id: top.id * 10 + place + 1, name, leaves: [] };
    group.leaves = rows.map(([leafName, least, most, garments, cid], index) => {
      const id = top.id * 100 + place * rows.length + index + 1;
      return { id, cid: cid ?? OWN_CIDS + id, name: leafName, group, top, least, most, garments: garments.split(' ') };
    });
    return group;
  });
  return top;
});

export const leavesOf = (top: TopCategory): GoodsCategory[] => top.groups.flatMap(({ leaves }) => leaves);

export const goodsCategories: readonly GoodsCategory[] = topCategories.flatMap(leavesOf);

/** By both numbers, whose ranges don't overlap. */
const leavesByNumber = new Map<string, readonly GoodsCategory[]>([
  ...topCategories.flatMap(({ groups }) =>
    groups.map(({ id, leaves }): [string, GoodsCategory[]] => [String(id), leaves]),
  ),
  ...goodsCategories.flatMap((leaf): [string, GoodsCategory[]][] => [
    [String(leaf.id), [leaf]],
    [String(leaf.cid), [leaf]],
  ]),
  ...topCategories.flatMap((top): [string, GoodsCategory[]][] => [
    [String(top.id), leavesOf(top)],
    [String(top.cid), leavesOf(top)],
  ]),
]);

/** The goods categories below the given numbers, whatever their level. */
export const categoriesUnder = (numbers: readonly (string | number)[]): Set<GoodsCategory> =>
  new Set(numbers.flatMap((number) => leavesByNumber.get(String(number)) ?? []));

/** Each call names a top category by one of its two numbers. */
export const findTopCategory = (key: 'id' | 'cid', number: string | number | undefined): TopCategory | undefined =>
  topCategories.find((top) => String(top[key]) === String(number));

export const findCategory = (number: string | number): GoodsCategory | undefined =>
  leavesByNumber.get(String(number))?.find(({ id, cid }) => [id, cid].map(String).includes(String(number)));
