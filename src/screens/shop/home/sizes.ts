import * as Theme from '@/components/theme/Theme';

/** The row with the back button, the tabs and the share button. */
export const TOP_ROW = 44 + Theme.TOP_OFFSET;
/** Name, badges and contact of a special stall, below that row until the page is scrolled. */
export const STALL_BLOCK_HEIGHT = 54;
