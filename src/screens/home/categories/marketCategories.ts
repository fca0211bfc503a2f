import { ApiClient } from '@/framework/api/ApiClient';
import type { MarketGoodsCategory } from '@/framework/api/records/category';
import type { ItemCategory } from '@/framework/api/records/goods';
import { ESite } from '@/framework/config/enums/sites';
import { childKey } from '@/framework/store/stateKey';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';
import { fetchCategoryData, cachedCategories } from '../page/categoryTabs';

/** Keyed by the id of the top category. */
type SubCategories = Readonly<Record<number, readonly MarketGoodsCategory[]>>;

/** The bag market's answer has no top categories: this one is added above its categories. */
const BAGS = { id: 1024, display_name: '箱包' };

const toEntry = (category: ItemCategory): MarketGoodsCategory => ({
  pid: 0,
  img_url: '',
  img_transparent: category.img_url ?? '',
  is_ranking: 0,
  cate_id: category.cid,
  ...category,
});

const topKey = (zdid: number) => childKey(STATEKEYS.CATE_ITEM_CATEGORY, zdid);
const subKey = (zdid: number) => childKey(STATEKEYS.CATE_ITEM_SUBCATEGORY, String(zdid));

export const topCategories = (zdid: number): readonly ItemCategory[] => Store.get(topKey(zdid))?.items ?? [];

export const subCategories = (zdid: number, topId: number): readonly MarketGoodsCategory[] =>
  Store.get(subKey(zdid))?.[topId] ?? [];

const storeSubCategories = (zdid: number, change: SubCategories): void => Store.merge(subKey(zdid), change);

/** What is stored is shown, and asked for again by whoever comes back after five minutes. */
const cache = { maxCacheTimes: Infinity, expire: 300 };

/** After a failure what is stored stays. */
const renew = async (stored: readonly unknown[], load: () => Promise<void>): Promise<void> => {
  try {
    await load();
  } catch (error) {
    if (stored.length === 0) throw error;
    console.log('分类未更新', error);
  }
};

export const fetchTopCategories = (zdid: number): Promise<void> =>
  renew(topCategories(zdid), async () => {
    await fetchCategoryData(zdid, cache);
    const items = cachedCategories(zdid) ?? [];
    const [first, ...bags] = items;
    if (zdid !== ESite.BAIGOU || !first) return Store.update(topKey(zdid), { items });
    storeSubCategories(zdid, { [BAGS.id]: bags.map(toEntry) });
    return Store.update(topKey(zdid), { items: [first, { ...first, ...BAGS }] });
  });

export const fetchSubCategories = async (zdid: number, topId: number): Promise<void> => {
  if (zdid === ESite.BAIGOU && topId === BAGS.id) return;
  await renew(subCategories(zdid, topId), async () => {
    const { data } = await ApiClient.item.getItemCategory({ site_id: zdid, parent_cid: topId }, { cache });
    // Without a version the answer is a plain list.
    storeSubCategories(zdid, { [topId]: (data ?? []) as MarketGoodsCategory[] });
  });
};

export interface CategorySection {
  title: string;
  entries: readonly MarketGoodsCategory[];
}

/** Groups the categories for display. */
export const sectionsOf = (
  top: Pick<ItemCategory, 'display_name'>,
  entries: readonly MarketGoodsCategory[],
): CategorySection[] => {
  const groups = [...new Set(entries.map(({ tag_id }) => tag_id))].toSorted((one, other) => one - other);
  return groups.map((group) => {
    const within = entries.filter(({ tag_id }) => tag_id === group);
    return { title: within.at(-1)?.tag?.name || top.display_name, entries: within };
  });
};
