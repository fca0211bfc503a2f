import * as Theme from '@/components/theme/Theme';

export const BANNER_HEIGHT = (393 * Theme.SCREEN_WIDTH) / 1125;
export const TAB_BAR_HEIGHT = 44;
/** The header covers this much of each tab's content. */
export const HEAD_HEIGHT = BANNER_HEIGHT + TAB_BAR_HEIGHT;

/** The minimum content height with which the banner can be scrolled away. */
export const MIN_CONTENT_HEIGHT = Theme.SCREEN_HEIGHT - Theme.TOP_OFFSET - 44 - TAB_BAR_HEIGHT;
