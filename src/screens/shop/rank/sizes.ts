import * as Theme from '../../../components/theme/Theme';

export const BarSpace = 44 + Theme.TOP_OFFSET;
/** Of the banner, which begins below the header's signs and buttons. */
export const BgHeight = Math.round((Theme.SCREEN_WIDTH * 223) / 375);
/** So far the banner goes away, always a little: as much of it as the header needs stays. */
export const MoveY = Math.max(1, BgHeight - BarSpace);
export const COLUMN_WIDTH = 72;
