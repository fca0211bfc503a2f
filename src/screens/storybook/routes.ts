import type { AreaRoutes } from '../../framework/navigation/AreaRoutes';
import type { Id } from '../../framework/navigation/ScreenParams';

declare module '../../framework/navigation/ScreenParams' {
  interface ScreenParams {
    ROUTES_STORYBOOK: { group?: Id };
  }
}

export const storybookRoutes = {
  ROUTES_STORYBOOK: () => import('./StoryBookScreen'),
} satisfies AreaRoutes;
