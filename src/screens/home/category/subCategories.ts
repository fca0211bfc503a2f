import { ApiClient } from '@/framework/api/ApiClient';
import type { ItemCategoryList } from '@/framework/api/records/category';
import type { ItemCategory } from '@/framework/api/records/goods';
import { API_HEADER } from '@/framework/config/enums/constants';
import { Navigator } from '@/framework/navigation/Navigator';
import type { ParamsOf } from '@/framework/navigation/ScreenParams';
import { childKey } from '@/framework/store/stateKey';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';

const keyOf = (categoryId: number) => childKey(STATEKEYS.ITEMS_HOME__SUB__CATEGORY, categoryId);

/** Loaded since the app was started. */
export const cachedSubCategories = (categoryId: number): ItemCategory[] | undefined => {
  const cached = Store.get(keyOf(categoryId));
  return cached?.length ? cached : undefined;
};

/** The sub-categories of a category, group by group. */
export const fetchSubCategories = async (zdid: number, parent: ItemCategory): Promise<ItemCategory[]> => {
  const { data } = await ApiClient.item.getItemCategory(
    { site_id: zdid, parent_cid: parent.cid, cate_name: parent.display_name || '', new_app: 1 },
    API_HEADER.V3,
  );
  // "v3" makes the answer a record.
  const groups = (data as ItemCategoryList | undefined)?.items ?? [];
  const categories = groups.flatMap(({ items }) => items ?? []);
  Store.update(keyOf(parent.id), categories);
  return categories;
};

type Category = Pick<ItemCategory, 'pid' | 'display_name'> & { cid?: number };

/** A sub-category without a number of its own is searched for by its name. */
export const resultParams = ({ cid, pid, display_name }: Category): ParamsOf<'ROUTES_SEARCH_RESULT'> => ({
  type: 'goods',
  pageType: 'category',
  cate_pid: cid ? 0 : pid,
  selectRecommendCateId: cid,
  selectRecommendCateName: cid ? display_name : '',
  keyword: cid ? '' : display_name,
});

export const openSubCategory = (category: Category): void =>
  Navigator.to('ROUTES_SEARCH_RESULT', resultParams(category));

export const openAllCategories = (parentId: number): void =>
  Navigator.to('ROUTES_MARKET_GOODCATEGORY', { categoryId: parentId });
