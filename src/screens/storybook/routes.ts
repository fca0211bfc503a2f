import type { AreaRoutes } from '@/framework/navigation/AreaRoutes';

declare module '@/framework/navigation/ScreenParams' {
  interface ScreenParams {
    ROUTES_STORYBOOK: { group?: Id };
  }
}

export const storybookRoutes = {
  ROUTES_STORYBOOK: { load: () => import('./StoryBookScreen'), guestsMayStay: true },
} satisfies AreaRoutes;
