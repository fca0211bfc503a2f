import * as Theme from '../../../components/theme/Theme';

export const TOP_BAR = 44 + Theme.TOP_OFFSET;
export const BAR_HEIGHT = 40;
/** Places on the banner, from the top of the screen. */
const onBanner = (y: number): number => Math.round((y * Theme.SCREEN_WIDTH) / 375);
export const BAR_TOP = onBanner(202);
export const CHIPS_TOP = BAR_TOP + BAR_HEIGHT;
export const HEAD_HEIGHT = CHIPS_TOP + 36;
/** So far the filter bar goes up; it stays below the header. */
export const MoveY = Math.max(1, BAR_TOP - TOP_BAR);
/** Here the banner's words reach those of the header, which needs a plain ground then. */
export const TITLE_OVERLAP = Math.max(20, onBanner(108) - TOP_BAR);
