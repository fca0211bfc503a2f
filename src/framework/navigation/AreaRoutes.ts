import type { RouteName } from './routeNames';

/** The code of a screen, or that it isn't built yet. */
export type ScreenSource = (() => Promise<{ default: unknown }>) | 'planned';

/** The screens of one area. */
export type AreaRoutes = { readonly [Name in RouteName]?: ScreenSource };
