import type { ValueOf } from '@/framework/config/enums/ValueOf';

/** How the loading and error states are framed. All but the first fill a page or an area of it. */
export const DisplayMode = { CompatibleMode: 0, FullScreen: 1, FullScreenWithoutBack: 2, Area: 3 } as const;
export type DisplayMode = ValueOf<typeof DisplayMode>;
