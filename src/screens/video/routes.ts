import type { AreaRoutes } from '../../framework/navigation/AreaRoutes';

declare module '../../framework/navigation/ScreenParams' {
  interface ScreenParams {
    ROUTES_VIDEO_MAIN_SCREEN: undefined;
    ROUTES_VIDEO_SELECT_CATEGORY: undefined;
    ROUTES_VIDEO_FILTER_CATEGORY: undefined;
    ROUTES_VIDEO_SEARCH_ENTRY: undefined;
    ROUTES_VIDEO_SEARCH_RESULT: undefined;
    ROUTES_VIDEO_PLAY_PAGE: { index: number; videoFrom: 'search' | 'tab_new' | 'tab_collect' };
  }
}

export const videoRoutes = {
  ROUTES_VIDEO_MAIN_SCREEN: 'planned',
  ROUTES_VIDEO_SELECT_CATEGORY: 'planned',
  ROUTES_VIDEO_FILTER_CATEGORY: 'planned',
  ROUTES_VIDEO_SEARCH_ENTRY: 'planned',
  ROUTES_VIDEO_SEARCH_RESULT: 'planned',
  ROUTES_VIDEO_PLAY_PAGE: 'planned',
} satisfies AreaRoutes;
