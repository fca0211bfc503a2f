import * as Theme from '@/components/theme/Theme';

export const BarSpace = 44 + Theme.TOP_OFFSET;
/** Height of the banner, which begins below the status bar and the header's buttons. */
export const BgHeight = Math.round((Theme.SCREEN_WIDTH * 223) / 375);
/** How far the banner scrolls away: all but the height of the header, and at least one point. */
export const MoveY = Math.max(1, BgHeight - BarSpace);
export const COLUMN_WIDTH = 72;
