import * as Theme from '@/components/theme/Theme';

/** The height of the bar that floats over the videos. */
export const headerHeight = 44 + Theme.TOP_OFFSET;
