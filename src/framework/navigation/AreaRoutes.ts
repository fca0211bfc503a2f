import type { RouteName } from './routeNames';

type Load = () => Promise<{ default: unknown }>;

/** Loads the code of a screen. */
export type ScreenSource = Load & { hasWhiteBackground?: boolean };

/** Shows a white background while the code of the screen loads; the default is grey. */
export const withWhiteBackground = (load: Load): ScreenSource => Object.assign(load, { hasWhiteBackground: true });

/** The screens of one area. */
export type AreaRoutes = { readonly [Name in RouteName]?: ScreenSource };
