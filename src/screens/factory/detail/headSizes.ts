import * as Theme from '../../../components/theme/Theme';

export const BANNER_HEIGHT = (393 * Theme.SCREEN_WIDTH) / 1125;
export const TAB_BAR_HEIGHT = 44;
/** What lies over the top of each tab's content. */
export const HEAD_HEIGHT = BANNER_HEIGHT + TAB_BAR_HEIGHT;

/** A page so high can always scroll the banner away. */
export const MIN_CONTENT_HEIGHT = Theme.SCREEN_HEIGHT - Theme.TOP_OFFSET - 44 - TAB_BAR_HEIGHT;
