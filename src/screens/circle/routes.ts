import type { NewsItemType } from '../../framework/config/enums/propTypes';
import { withWhiteBackground, type AreaRoutes } from '../../framework/navigation/AreaRoutes';

declare module '../../framework/navigation/ScreenParams' {
  interface ScreenParams {
    ROUTES_NEWS_SELECT_SHOP: undefined;
    ROUTES_NEWS_SELECT_GOOD: { sid: number };
    ROUTES_NEWS_SEARCH_ENTRY: { sid: number };
    ROUTES_NEWS_SEARCH_RESULT: { sid: number; keyword: string };
    /** A new post, about a goods or none, or one that is edited again. `editModel`: its price and number are typed. */
    ROUTES_NEWS_EDIT_GOOD:
      | { sid: number; gid_unique: string; gid: number; editModel?: boolean }
      | { post_id: Id; editModel?: boolean };
    /** What can go into a post, page by page. `videoUrls` are the videos whose covers `imgUrls` are. */
    ROUTES_NEWS_EDIT_GOOD_IMAGE_SWIPER: {
      imgUrls: readonly { url: string }[];
      type: 'image' | 'video';
      videoUrls?: readonly string[];
      initIndex?: number;
      noOrder?: boolean;
    };
    /** The tab to begin with. */
    ROUTES_NEWS_MY_NEWS: { type?: NewsItemType };
    /** "my": one's own posts. Without it, everybody's. */
    ROUTES_NEWS_SEARCH_NEWS: { type?: 'my' };
    ROUTES_NEWS_SEARCH_NEWS_RESULT: { type?: 'my'; keyword: string };
  }
}

export const circleRoutes = {
  ROUTES_NEWS_SELECT_SHOP: withWhiteBackground(() => import('./choose/NewsSelectShopScreen')),
  ROUTES_NEWS_SELECT_GOOD: () => import('./choose/NewsSelectGoodScreen'),
  ROUTES_NEWS_SEARCH_ENTRY: withWhiteBackground(() => import('./choose/NewsSearchEntryScreen')),
  ROUTES_NEWS_SEARCH_RESULT: () => import('./choose/NewsSearchResultScreen'),
  ROUTES_NEWS_EDIT_GOOD: withWhiteBackground(() => import('./edit/NewsEditGoodScreen')),
  ROUTES_NEWS_EDIT_GOOD_IMAGE_SWIPER: () => import('./edit/NewsEditGoodImageSwiperScreen'),
  ROUTES_NEWS_MY_NEWS: () => import('./mine/NewsMyNewsScreen'),
  ROUTES_NEWS_SEARCH_NEWS: withWhiteBackground(() => import('./search/NewsSearchNewsScreen')),
  ROUTES_NEWS_SEARCH_NEWS_RESULT: () => import('./search/NewsSearchNewsResultScreen'),
} satisfies AreaRoutes;
