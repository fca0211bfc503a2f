import type { RouteName } from './routeNames';

type Load = () => Promise<{ default: unknown }>;

/** The code of a screen. */
export type ScreenSource = Load & { isOnWhite?: boolean };

/** For a page on white ground, which begins on it while its code is on its way. The others begin on grey. */
export const onWhite = (load: Load): ScreenSource => Object.assign(load, { isOnWhite: true });

/** The screens of one area. */
export type AreaRoutes = { readonly [Name in RouteName]?: ScreenSource };
