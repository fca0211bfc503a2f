import type { Account } from '../accounts';
import { findCategory, type GoodsCategory } from '../goods/categories';
import { recommendedCategoriesOf } from '../stalls/specialities';
import { areaOf, type World } from '../World';

const LARGEST_SITE = 42;

/** The initial number of followed categories in each scenario. */
const stories: Record<string, number> = { 'buyer-full': 4, 'buyer-long': 12 };

/** The categories whose videos a user follows, in the order in which they were added. */
const followed = areaOf((_world: World, { scenario }: Account) => {
  const wanted = stories[scenario] ?? 0;
  return new Set(recommendedCategoriesOf(LARGEST_SITE).slice(0, wanted));
});

export const followedCategories = (world: World, user: Account): GoodsCategory[] => [...followed(world, user)];

export const isCategoryFollowed = (world: World, user: Account | undefined, category: GoodsCategory): boolean =>
  user !== undefined && followed(world, user).has(category);

export const followCategories = (world: World, user: Account, ids: readonly string[]): void => {
  for (const id of ids) {
    const category = findCategory(id);
    if (category) followed(world, user).add(category);
  }
};

export const unfollowCategory = (world: World, user: Account, id: string | number): void => {
  const category = findCategory(id);
  if (category) followed(world, user).delete(category);
};

/** How many people follow a category: what the platform recommends is followed most. */
export const followersOf = (world: World, category: GoodsCategory, user: Account | undefined): number => {
  const place = recommendedCategoriesOf(LARGEST_SITE).indexOf(category);
  const others = world.dice.between(60, 700, 'category followers', category.id);
  return (place < 0 ? others : 13000 - place * 720 + others) + Number(isCategoryFollowed(world, user, category));
};
