import * as Theme from '@/components/theme/Theme';

export const TOP_BAR = 44 + Theme.TOP_OFFSET;
export const BAR_HEIGHT = 40;
/** Scales a vertical position on the banner to the screen's width. */
const onBanner = (y: number): number => Math.round((y * Theme.SCREEN_WIDTH) / 375);
export const BAR_TOP = onBanner(202);
export const CHIPS_TOP = BAR_TOP + BAR_HEIGHT;
export const HEAD_HEIGHT = CHIPS_TOP + 36;
/** How far the filter bar scrolls up before it sticks below the header. */
export const MoveY = Math.max(1, BAR_TOP - TOP_BAR);
/** From this offset on the banner's title would overlap the header's, which gets a plain background. */
export const TITLE_OVERLAP = Math.max(20, onBanner(108) - TOP_BAR);
