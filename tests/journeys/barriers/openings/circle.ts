import type { Account } from '../../../../sandbox/world/accounts';
import { allPosts } from '../../../../sandbox/world/posts/posts';
import { stallsRunBy } from '../../../../sandbox/world/stalls/stalls';
import type { World } from '../../../../sandbox/world/World';
import type { circleRoutes } from '@/screens/circle/routes';
import type { AreaOpenings } from './AreaOpenings';

/** What stalls post, as their owner sees it. */
export const circleOpenings = (world: World, user: Account): AreaOpenings<keyof typeof circleRoutes> => {
  const [stall] = stallsRunBy(world, user);
  const post = allPosts(world).find((one) => one.stall === stall);
  return {
    ROUTES_NEWS_SELECT_GOOD: { sid: stall?.sid ?? 0 },
    ROUTES_NEWS_SEARCH_ENTRY: { sid: stall?.sid ?? 0 },
    ROUTES_NEWS_SEARCH_RESULT: { sid: stall?.sid ?? 0, keyword: '衣' },
    ROUTES_NEWS_EDIT_GOOD: { editModel: true, post_id: post?.id ?? 0 },
    ROUTES_NEWS_EDIT_GOOD_IMAGE_SWIPER: { type: 'image', imgUrls: (post?.pictures ?? []).map((url) => ({ url })) },
    ROUTES_NEWS_SEARCH_NEWS_RESULT: { type: 'my', keyword: '衣' },
  };
};
