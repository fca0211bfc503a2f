import { orEmpty, type Lists } from '../lists/Lists';
import type { Flag } from './flag';
import { itemCategory, type ItemCategory } from './goods';

/** The top categories of a site, or the groups of a parent category. */
export interface ItemCategoryList {
  total: number;
  is_display_left_menu: Flag;
  items: ItemCategory[];
}

export const itemCategoryList: Lists<ItemCategoryList> = { items: [itemCategory] };

/** A category of the market's category page, where a plain list arrives instead of a tree. */
export interface MarketGoodsCategory {
  id: number;
  /** Absent for an entry that stands for a search keyword. */
  cid?: number;
  pid: number;
  display_name: string;
  /** The id of its group. */
  tag_id: number;
  tag?: { name: string };
  img_transparent: string;
  /** 1: opens the stall ranking of `cate_id`. */
  is_ranking: Flag;
  cate_id: number;
  img_url: string;
}

/** A category that a site recommends. */
export interface RecommendedCategory {
  cate_id: number;
  cate_name: string;
  display_name: string;
}

/** A category of a site's recent goods. */
export interface RecentCategory {
  Cname: string;
  Cid: number;
  CateItem: { Cname: string; Cid: number }[];
}

export const recentCategory: Lists<RecentCategory> = { CateItem: orEmpty() };

export interface CategoryName {
  cid: number;
  display_name: string;
  parent_cid: number;
}

/** Categories that suit the user: Taobao's own and the platform's. */
export interface LikeCategories {
  catArr: { parentCid: number; cid: number; name: string }[];
  classifyArr: { pid: number; classifyId: number; cid: number; displayName: string }[];
}

export const likeCategories: Lists<LikeCategories> = { catArr: orEmpty(), classifyArr: orEmpty() };

/** A category that a stall has created itself. */
export interface StallOwnCategory {
  id: number;
  display_name: string;
  /** Joined by ",". */
  last_level_shop_cids: string;
  child_nodes: StallOwnCategory[];
}

export const stallOwnCategory: Lists<StallOwnCategory> = {
  get child_nodes() {
    return orEmpty([stallOwnCategory]);
  },
};

/** A category of a stall's Taobao shop. */
export interface StallTaobaoCategory {
  cid: number;
  name: string;
  items: { cid: number; name: string }[];
}

export const stallTaobaoCategory: Lists<StallTaobaoCategory> = { items: orEmpty() };

/** A category of a site's markets. */
export interface MarketCategory {
  cid: number;
  /** Joined by ",". */
  last_level_cids: string;
}

export interface ItemCategoryQuery {
  /** 0: every site. */
  site_id: number;
  new_app?: 1;
  def_field?: Flag;
  /** Requests the subcategories of this category. */
  parent_cid?: number;
  cate_name?: string;
  ignore_hot?: Flag;
}
