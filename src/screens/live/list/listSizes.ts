import * as Theme from '../../../components/theme/Theme';

export const padding = 14;
export const liveItemWidth = Theme.SCREEN_WIDTH - 2 * padding;
export const promoteItemHeight = 0.318 * liveItemWidth;
