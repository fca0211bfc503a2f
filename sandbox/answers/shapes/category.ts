import type { ItemCategoryList, MarketGoodsCategory, StallOwnCategory } from '@/framework/api/records/category';
import type { ItemCategory } from '@/framework/api/records/goods';
import type { CategoryGroup, GoodsCategory, TopCategory } from '../../world/goods/categories';
import { colours } from '../../world/goods/colours';

const picture = ({ id, garments }: GoodsCategory, kind: 'goods' | 'cutouts'): string =>
  `/pictures/${kind}/${garments[0]}/${colours[id % colours.length]}/0.jpg`;

/** A goods category as the tree and the plain list write it. */
export const goodsCategory = (leaf: GoodsCategory): ItemCategory & MarketGoodsCategory => ({
  id: leaf.id,
  cid: leaf.cid,
  pid: leaf.top.id,
  name: leaf.name,
  display_name: leaf.name,
  tag_id: leaf.group.id,
  tag: { name: leaf.group.name },
  img_url: picture(leaf, 'goods'),
  img_transparent: picture(leaf, 'cutouts'),
  is_ranking: 0,
  cate_id: leaf.cid,
});

export const categoryGroup = ({ id, name, leaves }: CategoryGroup): ItemCategory => ({
  id,
  cid: id,
  name,
  display_name: name,
  tag_id: id,
  items: leaves.map(goodsCategory),
});

export const topCategory = ({ id, cid, name }: TopCategory): ItemCategory => ({
  id,
  cid,
  name,
  display_name: name,
  tag_id: 0,
});

/** Stands for whatever the platform recommends. */
export const recommendedEntry: ItemCategory = { id: -1, cid: -1, name: '推荐', display_name: '推荐', tag_id: 0 };

export const categoryList = (items: ItemCategory[]): ItemCategoryList => ({
  total: items.length,
  is_display_left_menu: 1,
  items,
});

/** The categories that a stall keeps here, in groups. */
export const stallOwnCategories = (leaves: ReadonlySet<GoodsCategory>): StallOwnCategory[] => {
  const shown = (id: number, name: string, within: GoodsCategory[]): StallOwnCategory => ({
    id,
    display_name: name,
    last_level_shop_cids: within.map(({ cid }) => cid).join(','),
    child_nodes: [],
  });
  return [...new Set([...leaves].map(({ group }) => group))].map((group) => {
    const own = group.leaves.filter((leaf) => leaves.has(leaf));
    return { ...shown(group.id, group.name, own), child_nodes: own.map((leaf) => shown(leaf.id, leaf.name, [leaf])) };
  });
};
