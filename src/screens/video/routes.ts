import type { AreaRoutes } from '../../framework/navigation/AreaRoutes';

declare module '../../framework/navigation/ScreenParams' {
  interface ScreenParams {
    ROUTES_VIDEO_MAIN_SCREEN: undefined;
    ROUTES_VIDEO_SELECT_CATEGORY: undefined;
    ROUTES_VIDEO_FILTER_CATEGORY: undefined;
    ROUTES_VIDEO_SEARCH_ENTRY: { type?: 'goods' | 'shop' };
    ROUTES_VIDEO_SEARCH_RESULT: { keyword: string };
    ROUTES_VIDEO_PLAY_PAGE: { index: number; videoFrom: 'search' | 'tab_new' | 'tab_collect' };
  }
}

export const videoRoutes = {
  ROUTES_VIDEO_MAIN_SCREEN: () => import('./VideoMainScreen'),
  ROUTES_VIDEO_SELECT_CATEGORY: () => import('./VideoSelectCategoryScreen'),
  ROUTES_VIDEO_FILTER_CATEGORY: () => import('./VideoFilterCategoryScreen'),
  ROUTES_VIDEO_SEARCH_ENTRY: () => import('./VideoSearchEntryScreen'),
  ROUTES_VIDEO_SEARCH_RESULT: () => import('./VideoSearchResultScreen'),
  ROUTES_VIDEO_PLAY_PAGE: () => import('./VideoPlayScreen'),
} satisfies AreaRoutes;
