import * as Theme from '../../../components/theme/Theme';

export const BgHeight = (Theme.SCREEN_WIDTH * 223) / 375;
export const BarSpace = 44 + Theme.TOP_OFFSET;
/** How far the banner goes away above the lists. */
export const MoveY = BgHeight - BarSpace;
