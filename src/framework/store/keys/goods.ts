import type { ItemCategoryList } from '@/framework/api/records/category';
import type { ItemCategory } from '@/framework/api/records/goods';
import { stateKey } from '../stateKey';

export const goodsKeys = {
  ITEMS_DETAIL: stateKey<unknown>('items.detail'),
  ITEMS_DETAIL_CACHE: stateKey<unknown>('items.detail.cache'),
  ITEMS_HOME__CATEGORY: stateKey<Record<number, ItemCategoryList>>('items.home_category'),
  ITEMS_HOME__SUB__CATEGORY: stateKey<Record<number, ItemCategory[]>>('items.home_sub_category'),
  ITEMS_CATEGORY_GOOD_FILTER: stateKey<unknown>('items.category_GOOD_FILTER'),
  ITEMS_CATEGORY_GOOD_FILTER_ALL: stateKey<unknown>('items.category_GOOD_FILTER_all'),
  ITEMS_CATEGORY_GOOD_FILTER_CUSTOM: stateKey<unknown>('items.category_GOOD_FILTER_custom'),
  ITEMS_SUBCATEGORY: stateKey<unknown>('items.subCategory'),
  ITEMS_SUBCATEGORY_IGNORE_HOT: stateKey<unknown>('items.subCategory_ignore_hot'),
  ITEMS_LIST_ACTIVE_ITEM: stateKey<string>('items.list_acitveItem'),
  ITEMS_LIST_ACTIVE_TARGET: stateKey<unknown>('items.list_acitveTargetId'),
  ITEMS_TOP_STATUS_BAR: stateKey<'dark-content' | 'light-content'>('items.top_status_bar'),
  ITEMS_VIEW_SHOT_IMGS: stateKey<unknown>('items.view_shot_imgs'),
};
