import type { FavouriteCate } from '@/framework/api/records/favouriteCate';
import type { Account } from '../world/accounts';
import {
  followCategories,
  followedCategories,
  followersOf,
  isCategoryFollowed,
  unfollowCategory,
} from '../world/videos/followedCategories';
import { findTopCategory, leavesOf, topCategories } from '../world/goods/categories';
import { topCategoriesOf } from '../world/stalls/specialities';
import type { World } from '../world/World';
import { signedIn, type Answers } from './answer';
import { flag } from './shapes/flag';

const followedBy = (world: World, user: Account): { items: FavouriteCate[] } => ({
  items: followedCategories(world, user).map(({ id, name }) => ({ cate_id: id, cate_name: name })),
});

const coverOf = (garment: string | undefined, id: number): string =>
  `/pictures/goods/${garment}/${['粉色', '蓝色', '杏色', '绿色'][id % 4]}/${id % 5}.jpg`;

export const vip: Answers<'vip'> = {
  /** These categories are the same on every site: "0". */
  getFirstCateList: () => ({
    items: topCategories.map(({ id, name }) => ({ classify_id: id, display_name: name, site_id: 0 })),
  }),
  getCateList: (world, { parent_id, first_site_id }, { user }) => {
    const parent = findTopCategory('id', parent_id);
    const categories = (parent ? [parent] : topCategoriesOf(Number(first_site_id) || 0)).flatMap(leavesOf);
    const items = categories.map((category) => ({
      classify_id: category.id,
      display_name: category.name,
      cover: coverOf(category.garments[0], category.id),
      follow_num: followersOf(world, category, user),
      is_follow: flag(isCategoryFollowed(world, user, category)),
      parent_cate: { display_name: category.top.name },
    }));
    return { items: items.toSorted((one, other) => other.follow_num - one.follow_num) };
  },
  getFavouriteCateList: (world, _params, caller) => followedBy(world, signedIn(caller)),
  postAddFavouriteCate: (world, { cate_ids }, caller) => {
    followCategories(world, signedIn(caller), String(cate_ids).split(','));
    return followedBy(world, signedIn(caller));
  },
  postDeleteFavouriteCate: (world, { cate_id }, caller) => {
    unfollowCategory(world, signedIn(caller), cate_id);
    return followedBy(world, signedIn(caller));
  },
};
