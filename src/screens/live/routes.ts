import type { AreaRoutes } from '../../framework/navigation/AreaRoutes';

declare module '../../framework/navigation/ScreenParams' {
  interface ScreenParams {
    ROUTES_LIVE_LIST: undefined;
    ROUTES_LIVE_INTRO: undefined;
    ROUTES_OLD_LIVE_INTRO: undefined;
  }
}

export const liveRoutes = {
  ROUTES_LIVE_LIST: 'planned',
  ROUTES_LIVE_INTRO: 'planned',
  ROUTES_OLD_LIVE_INTRO: 'planned',
} satisfies AreaRoutes;
