import type { LiveIntroduction } from '../../framework/api/records/live';
import type { AreaRoutes } from '../../framework/navigation/AreaRoutes';

declare module '../../framework/navigation/ScreenParams' {
  interface ScreenParams {
    ROUTES_LIVE_LIST: undefined;
    ROUTES_LIVE_INTRO: LiveIntroduction;
    ROUTES_OLD_LIVE_INTRO: { id: number };
  }
}

export const liveRoutes = {
  ROUTES_LIVE_LIST: () => import('./LiveListScreen'),
  ROUTES_LIVE_INTRO: () => import('./LiveIntroScreen'),
  ROUTES_OLD_LIVE_INTRO: () => import('./OldLiveIntroScreen'),
} satisfies AreaRoutes;
